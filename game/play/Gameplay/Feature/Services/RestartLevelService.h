#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

class RestartLevelService final : public IRestartLevelService {
 public:
  RestartLevelService(IGameplayManager& gameplayManager, IGameplayProvider& gameplayProvider,
                      IActiveLevelDataTracker& activeLevelDataTracker, ILevelManager& levelManager,
                      ITournamentInGameService& tournamentInGameService)
      : _gameplayManager(gameplayManager),
        _gameplayProvider(gameplayProvider),
        _activeLevelDataTracker(activeLevelDataTracker),
        _levelManager(levelManager),
        _tournamentInGameService(tournamentInGameService) {}

  void Restart(LevelType levelType) override;

 private:
  IGameplayManager& _gameplayManager;
  IGameplayProvider& _gameplayProvider;
  IActiveLevelDataTracker& _activeLevelDataTracker;
  ILevelManager& _levelManager;
  ITournamentInGameService& _tournamentInGameService;
};

}  // namespace game
