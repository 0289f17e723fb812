#include "game/lobby/Lobby/Feature/Screen/JourneyPopupView.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void JourneyPopupView::Bind(Fields& fields) {
  fields("settingButton", settingButton)("tutorialContainerView", tutorialContainerView);
  fields("profileButtonView", profileButtonView)("eventWidgetsView", eventWidgetsView);
  fields("noAdsOfferContainer", noAdsOfferContainer)("widgetsContainer", widgetsContainer);
  fields("dailyMissionOfferContainer", dailyMissionOfferContainer)("holidayOfferContainer", holidayOfferContainer);
  fields("holidayFlyingItemsContainer", holidayFlyingItemsContainer)("centerPanelContainer", centerPanelContainer);
  fields("animator", animator)("inputBlocker", inputBlocker);
}

void JourneyPopupView::OnEnable() {
  _settingsClicked = settingButton->Clicked.Subscribe([this] { SettingMenuClicked.Raise(); });
}

void JourneyPopupView::AttachCentralJourneyPanel(Ref<JourneyCentralPanelView> centralPanelView) {
  centralPanelView->Owner().SetParent(centerPanelContainer, false);
}

Task<> JourneyPopupView::PlayShowAnimationAsync(PopupAnimationType animationType, CancellationToken token) {
  animator->SetTrigger(animationType == PopupAnimationType::Transition ? "Show" : "Idle");
  const engine::LinkedTokenSource linked(token, DestroyToken());
  Task<> wait = engine::Until([this] { return !animator->IsInTransition() && animator->NormalizedTime() > 0.4f; },
                              linked.Token());
  co_await engine::Quiet(std::move(wait));
}

Task<> JourneyPopupView::PlayCloseAnimationStateAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Close", std::move(token));
}

}  // namespace game
