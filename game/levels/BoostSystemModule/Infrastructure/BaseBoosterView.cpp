#include "game/levels/BoostSystemModule/Infrastructure/BaseBoosterView.h"

namespace game {

void BaseBoosterView::Bind(Fields& fields) {
  fields("interactableButton", interactableButton)("countText", countText)("countPanel", countPanel);
  fields("badges", badges)("adPanel", adPanel)("lostConnectionPanel", lostConnectionPanel);
  fields("inactiveOverlayPanel", inactiveOverlayPanel);
}

void BaseBoosterView::OnCreate() {
  _clicks = interactableButton->Clicked.Subscribe([this] {
    if (IsActive()) OnClick.Raise();
  });
}

void BaseBoosterView::SetBoosterState(BoosterState state, int count) {
  countText->SetText(std::to_string(count));
  if (state == BoosterState::Activated) return ActivateState();
  interactableButton->SetInteractable(state != BoosterState::Locked && state != BoosterState::Inactive);
  countPanel->SetActive(state == BoosterState::Ready);
  adPanel->SetActive(state == BoosterState::RequiredAd);
  lostConnectionPanel->SetActive(state == BoosterState::LostConnection);
}

}  // namespace game
