#include "game/duels/MultiplayerGameplay/Feature/Popups/BoosterSelectionPopupForTutorialPresenter.h"

#include "game/base/Helpers/Infrastructure/Attempt.h"

namespace game {

void BoosterSelectionPopupForTutorialPresenter::Prepare(BoostersSelectionPopupView& view) {
  BoostersSelectionPopupPresenter::Prepare(view);
  view.backToLobbyButton->Owner().SetActive(false);
  _tutorial->Initialize(view.tutorialContainer, *this);
}

Task<> BoosterSelectionPopupForTutorialPresenter::OnClose() {
  _lesson.request_stop();
  _tutorial->Dispose();
  return BoostersSelectionPopupPresenter::OnClose();
}

void BoosterSelectionPopupForTutorialPresenter::SelectBoosterSession() {
  Selection().ResetBoosterSelection();
  StartBoosterRolling();
  Teach(_lesson.get_token()).Forget();
}

Task<> BoosterSelectionPopupForTutorialPresenter::Teach(CancellationToken token) {
  const bool isDone = co_await Attempt(_tutorial->PlayTutorial(token), token);
  if (isDone || IsClosing()) co_return;
  _tutorial->Dispose();  // what it has left on the screen
  _isTaught = false;
  PopupView()->backToLobbyButton->Owner().SetActive(true);
  ShowChoice();
}

}  // namespace game
