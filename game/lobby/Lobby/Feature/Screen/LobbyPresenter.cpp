/*
 * Opens the lobby's popup through the navigation and, on the first entry, loads the scene before
 * it and changes the game state after it.
 */
#include "game/lobby/Lobby/Feature/Screen/LobbyPresenter.h"

#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/lobby/Lobby/Feature/Screen/JourneyPopupView.h"

namespace game {

Task<> LobbyPresenter::AfterInit() {
  // Read once at the top, so that all three decisions below agree even if the state changes during
  // an await.
  const bool isFirst = _globalStateManager.CurrentState() == GameState::InitialLoading;
  if (isFirst) co_await _sceneLoader.LoadSceneAsync(SceneConstants::LobbyScene);
  _levelProgressManager.ValidateAndResetRandomMode();

  RouteParameters parameters;
  parameters.Set(kGameResultParameter, Parameter(kGameResultParameter));
  parameters.Set(kPopupAnimationTypeParameter, isFirst ? PopupAnimationType::Transition : PopupAnimationType::Idle);
  const bool isOpen = co_await _navigation.Navigate(NavigationRoutes::LobbyV2JourneyPopup,
                                                    NavigationOptions(std::move(parameters)).KeepMemory());
  if (!isOpen) throw std::runtime_error("The lobby did not open");
  _lobbyAnalytics.SendLobbyOpenedEvent();
  // Set last: if opening fails, the state remains InitialLoading.
  if (isFirst) _globalStateManager.SetGameState(GameState::Lobby);
}

}  // namespace game
