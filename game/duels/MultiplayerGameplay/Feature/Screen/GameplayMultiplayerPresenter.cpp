#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPresenter.h"

#include "engine/templates/Template.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"

namespace game {

// What fails here fails the change of scenes, which then leads back by itself.
Task<> GameplayMultiplayerPresenter::AfterInit() {
  for (const char* const key : {"Popups/GameplayMultiplayerPopup", "Popups/PlayerTurnTitlePopup"})
    _templates.push_back(engine::Assets::Load<SceneObject>(key));
  const CancellationToken token = _open.get_token();
  const bool isWayFree = co_await _manager.TryShowBoosterSelectionPopupAsync(token);
  if (!isWayFree) throw std::runtime_error("The choice of boosters did not open");
  const std::shared_ptr<ISynchronizedGameSession> session = _manager.CreateSession();
  _activeLevelDataTracker.SetActiveLevelData(session->Level()->levelId, "multiplayer");
  ProcessBoosterSelectionAndStartGame(session, token).Forget();
}

Task<> GameplayMultiplayerPresenter::OnClose() {
  _adFocusTracker.StopTracking();
  _open.request_stop();
  _activeLevelDataTracker.ResetActiveLevelData();
  return CompletedTask();
}

Task<> GameplayMultiplayerPresenter::ProcessBoosterSelectionAndStartGame(
    std::shared_ptr<ISynchronizedGameSession> session, CancellationToken token) {
  try {
    co_await BringTogether(session, token);
    co_return;
  } catch (const engine::OperationCanceledException&) {  // who leaves is on their way already
    co_return;
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
  co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene);
}

Task<> GameplayMultiplayerPresenter::BringTogether(std::shared_ptr<ISynchronizedGameSession> session,
                                                   CancellationToken token) {
  const BoosterSelectionResult selection = co_await _manager.GetBoosterSelectionResultAsync(token);
  if (!selection.isSuccess) throw std::runtime_error("No boosters were chosen");
  Sides<std::shared_ptr<IMultiplayerSession>> sides;
  sides.player = _manager.GetPlayerSession(selection.selectedBoosters);
  sides.opponent = co_await _manager.GetOpponentSession(session->Level(), sides.player->ProfileModel(), token);
  co_await StartMultiplayerGame(session, sides, token);
  _adFocusTracker.StartTracking();
  _boosterSelection.ResetBoosterSelection();
}

Task<> GameplayMultiplayerPresenter::StartMultiplayerGame(std::shared_ptr<ISynchronizedGameSession> session,
                                                          Sides<std::shared_ptr<IMultiplayerSession>> sides,
                                                          CancellationToken token) {
  const MultiplayerGamePopupOptions options{std::move(session), std::move(sides), _manager.IsLevelTutorial()};
  NavigationOptions navigationOptions({{kMultiplayerGamePopupOptions, options}});
  const bool isOpen =
      co_await _navigation.Navigate(NavigationRoutes::MultiplayerGameplayPopup, navigationOptions.KeepMemory(), token);
  if (!isOpen) throw std::runtime_error("The duel did not open");
}

}  // namespace game
