#include "game/play/Gameplay/Feature/Services/RestartLevelService.h"

namespace game {

void RestartLevelService::Restart(LevelType levelType) {
  IGameplay* const gameplay = _gameplayProvider.Gameplay();
  if (!gameplay) throw std::logic_error("A level can be restarted only while it is played.");
  _levelManager.RestartLevel(levelType);
  _activeLevelDataTracker.ResetActiveLevelData();
  // The new level counts as one that is continued: no introduction is shown again.
  const std::shared_ptr<GameModel> gameModel = _gameplayManager.StartGame(levelType, false);
  _activeLevelDataTracker.SetActiveLevelData(gameModel->LevelId(), ToAnalyticsValue(gameModel->LevelType()));
  gameplay->RestartGame(gameModel);
  _tournamentInGameService->UpdateTournamentState(false);
}

}  // namespace game
