#include "game/play/Gameplay/Feature/Screen/BaseLevelTypeGameplayPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void BaseLevelTypeGameplayPresenter::LeaveInitialLoading() {
  if (_globalStateManager.CurrentState() == GameState::InitialLoading)
    _globalStateManager.SetGameState(GameState::Gameplay);
}

Task<> BaseLevelTypeGameplayPresenter::AfterInit() {
  LeaveInitialLoading();
  const std::shared_ptr<GameModel> game = StartGame(Parameter(kIsPaidEntryParameter));
  return OpenGame(NavigationRoutes::GameplayPopup, game->Level(), {{kGameParameter, game}});
}

Task<> BaseLevelTypeGameplayPresenter::OnClose() {
  _activeLevelDataTracker.ResetActiveLevelData();
  return CompletedTask();
}

Task<> BaseLevelTypeGameplayPresenter::OpenGame(game::Route popup, const LevelModel& level,
                                                RouteParameters parameters) {
  _activeLevelDataTracker.SetActiveLevelData(level.levelId, ToAnalyticsValue(level.levelType));
  const bool isOpen = co_await _navigation.Navigate(popup, NavigationOptions(std::move(parameters)).KeepMemory());
  if (!isOpen) throw std::runtime_error(popup.Path() + " did not open");
}

}  // namespace game
