#include "game/duels/MultiplayerGameplay/Feature/Screen/TurnChangePopup.h"

#include "game/base/Helpers/Infrastructure/AtMost.h"

namespace game {
namespace {

constexpr double kLongestBanner = 3;

}  // namespace

void TurnChangePopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("bannerAnimator", bannerAnimator);
  fields("OnOpponentTurnBannerMidpointReached", this, &TurnChangePopupView::OnOpponentTurnBannerMidpointReached);
}

Task<> TurnChangePopupView::PlayTurnChangeAnimationAsync(SessionType side) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(bannerAnimator,
                                              side == SessionType::Player ? "PlayerTurn" : "OpponentTurn");
}

void TurnChangePopupPresenter::Prepare(TurnChangePopupView& view) {
  UntilClose(
      view.BannerMidpointReached.Subscribe([this] { Services().feedback.Play("", VibrationPattern::SoftImpact); }));
}

// Opening ends with the banner, and so does whoever waits for it.
Task<> TurnChangePopupPresenter::PrepareAsync() {
  co_await AtMost(kLongestBanner, PopupView()->PlayTurnChangeAnimationAsync(Parameter(kSessionTypeParameter)));
  Close();
}

}  // namespace game
