/*
 * Drives the choice after a lost level. Prepare hands the view to the three helpers and ties each
 * button to an answer, and Process lets one answer run at a time. Restart works in stages: a press
 * shows one warning that has not been seen, and only a press that finds none left confirms the
 * loss and reloads the scene. _shownHandlers carries this progress from press to press, and Revive
 * uses it to tell the last warning that the loss was declined.
 */
#include "game/play/Gameplay/Feature/Lose/GameplayLosePopupPresenter.h"

#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

void GameplayLosePopupPresenter::Prepare(GameLosePopupView& view) {
  // Has to come first, since the calls below read the level through Level(), which dereferences
  // this pointer.
  _level = Parameter(kLevelParameter);
  _handlersToShow = GetHandlersToShow(Level().levelType);
  _revive->Initialize(view);
  _streak->Initialize(view);
  _holiday->Initialize(view);
  _gameplayAnalytics.SendPreFailPopupShownEvent(Level());
  const std::string mistakes = std::to_string(_gameplaySettingModel.MaxErrorsPerLevel());
  view.localizationTextComponent->Localize(Services().l12, LocalizationArgs{{"MISTAKE_COUNT", mistakes}});

  OnPress(view.reviveButton->Button(), &GameplayLosePopupPresenter::Revive);
  for (const auto& button : view.restartButtons) OnPress(*button, &GameplayLosePopupPresenter::Restart);
  for (const auto& button : view.backToLobbyButtons) OnPress(*button, &GameplayLosePopupPresenter::ReturnToLobby);
}

// The order of the list is the order of the warnings. With a streak and holiday items both at
// stake it is streak, then holiday, and the plain warning of the lost level is left out. That one
// is only the fallback when neither applies.
GameplayLosePopupPresenter::Handlers GameplayLosePopupPresenter::GetHandlersToShow(LevelType levelType) const {
  Handlers handlers;
  if (_streak->RequestProgressLossConfirmation()) handlers.push_back(_streak.get());
  if (levelType == LevelType::HolidayStoryEvent && _holiday->RequestProgressLossConfirmation())
    handlers.push_back(_holiday.get());
  if (handlers.empty()) handlers.push_back(_revive.get());
  return handlers;
}

void GameplayLosePopupPresenter::OnPress(engine::Button& button, Answer answer) {
  // A click handler cannot wait for the answer, so the task is started and let go.
  UntilClose(button.Clicked.Subscribe([this, answer] { Process(answer).Forget(); }));
}

Task<> GameplayLosePopupPresenter::Process(Answer answer) {
  // The turn must stay a named local: it lives across the co_await and so holds the flag until the
  // answer has finished. A temporary would give it up at once.
  const Turn turn(_isProcessing);
  if (turn) co_await (this->*answer)();
}

Task<> GameplayLosePopupPresenter::Revive() {
  const bool isRevived = co_await _revive->ProcessReviveAsync(OpenToken());
  // Without a revive the popup stays open, and the player can choose again.
  if (!isRevived) co_return;
  _gameplayAnalytics.SendPreFailPopupActionEvent(Level(), FailPopupActionResult::Revive);
  // Only the last warning is declined by a revive. The earlier ones were already passed by
  // pressing restart again.
  if (!_shownHandlers.empty()) _shownHandlers.back()->DeclineProgressLoss();
  PlayTap();
  Close(LosePopupResult::Revive);
}

Task<> GameplayLosePopupPresenter::Restart() {
  PlayTap();
  // With streak and holiday in the list, the first press shows the streak warning, the second the
  // holiday warning, and the third goes on to the restart.
  if (TryShowAnyConfirmation()) co_return;
  ConfirmProgressLoss();
  _gameplayAnalytics.SendPreFailPopupActionEvent(Level(), FailPopupActionResult::Restart);
  _gameplayAnalytics.SendLevelOverEvent(Level(), LevelOverReason::RestartRevive);
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::ReviveRestart, OpenToken());
  _levelManager.RestartLevel(Level().levelType);
  co_await _sceneTransitionService.ReloadCurrentScene();
}

void GameplayLosePopupPresenter::ConfirmProgressLoss() {
  _streak->ConfirmProgressLoss();
  _holiday->ConfirmProgressLoss();
  _revive->ConfirmProgressLoss();
}

bool GameplayLosePopupPresenter::TryShowAnyConfirmation() {
  for (ILossConfirmationHandler* const handler : _handlersToShow) {
    // A handler is asked again at each press, so one whose loss no longer applies is passed over
    // and the next gets its chance in the same press.
    if (std::ranges::count(_shownHandlers, handler) || !handler->RequestProgressLossConfirmation()) continue;
    _shownHandlers.push_back(handler);
    handler->ShowProgressLossConfirmation();
    return true;
  }
  return false;
}

Task<> GameplayLosePopupPresenter::ReturnToLobby() {
  // Leaving shows no warning first. The lobby learns of the loss from the failed result passed
  // along as a route parameter.
  _gameplayAnalytics.SendPreFailPopupActionEvent(Level(), FailPopupActionResult::Exit);
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::ReviveScreenToLobby, OpenToken());
  const RouteParameters result({{kGameResultParameter, GameResultData::Fail(Level().levelType)}});
  co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene, result);
}

}  // namespace game
