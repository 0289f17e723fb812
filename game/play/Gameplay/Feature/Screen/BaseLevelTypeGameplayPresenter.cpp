#include "game/play/Gameplay/Feature/Screen/BaseLevelTypeGameplayPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void BaseLevelTypeGameplayPresenter::LeaveInitialLoading() {
  if (_globalStateManager.CurrentState() == GameState::InitialLoading)
    _globalStateManager.SetGameState(GameState::Gameplay);
}

engine::Task<> BaseLevelTypeGameplayPresenter::AfterInit() {
  LeaveInitialLoading();
  const std::shared_ptr<GameModel> game = StartGame(GetRouteParameter("isPaidEntry", false));
  return OpenGame(NavigationRoutes::GameplayPopup, game->Level(), game);
}

engine::Task<> BaseLevelTypeGameplayPresenter::AfterClose() {
  _activeLevelDataTracker.ResetActiveLevelData();
  return engine::CompletedTask();
}

engine::Task<> BaseLevelTypeGameplayPresenter::OpenGame(const game::Route& popup, const LevelModel& level,
                                                        std::any gameSession) {
  _activeLevelDataTracker.SetActiveLevelData(level.levelId, ToAnalyticsValue(level.levelType));
  return _navigation.Navigate(popup, {{NavigationParams::GameSession, std::move(gameSession)}}, false);
}

}  // namespace game
