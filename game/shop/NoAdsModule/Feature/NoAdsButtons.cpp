#include "game/shop/NoAdsModule/Feature/NoAdsButtons.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/Helpers/Infrastructure/Turn.h"

namespace game {
namespace {

void PlayTap(IPopupFeedback& feedback) {
  feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
}

LocalizationArgs DaysOf(INoAdsTemporaryOfferService& service) {
  return {{"DAYS", std::to_string(service.GetOfferDays(NoAdsOfferType::Standard))},
          {"OFFER_DAYS", std::to_string(service.GetOfferDays(NoAdsOfferType::Special))},
          {"TOTAL_DAYS", std::to_string(service.GetOfferTotalDays())}};
}

}  // namespace

void BuyNoAdsOfferButtonPresenter::Initialize() {
  View()->SetLocalizedPrice(Service().GetLocalizedPrice());
  View()->localizationTextComponent->Localize(_l12);
  UntilDisposed(Service().State().AddListener(
      [this](OfferState state) { View()->Owner().SetActive(state == OfferState::Active); }));
  OnTap(View()->buyButton, [this] {
    PlayTap(_feedback);
    Service().TryBuyNoAdsOffer(_placement, PresenterCancellationToken()).Forget();
  });
}

void BuyNoAdsTemporaryOfferStorePresenter::Initialize() {
  UntilDisposed(Service().State().AddListener([this](OfferState) { Update(); }, false));
  UntilDisposed(Service().OfferType().AddListener([this](NoAdsOfferType) { Update(); }));
  OnTap(View()->buyButton, [this] {
    PlayTap(_feedback);
    Service().TryBuyNoAds(_placement, PresenterCancellationToken()).Forget();
  });
}

void BuyNoAdsTemporaryOfferStorePresenter::Update() {
  const bool isActive = Service().State().Value() == OfferState::Active;
  View()->Owner().SetActive(isActive);
  if (!isActive) return;
  const bool isSpecial = Service().OfferType().Value() == NoAdsOfferType::Special;
  View()->SetSpecialOfferActive(isSpecial);
  View()->SetLocalizedPrice(isSpecial ? Service().GetLocalizedSpecialOfferPrice()
                                      : Service().GetLocalizedStandardPrice());
  View()->localizationTextComponent->Localize(_l12, DaysOf(Service()));
}

void BuyNoAdsTemporaryOfferButtonPresenter::Initialize() {
  Localize();
  ShowAtOnce(Service().State().Value());
  UntilDisposed(Service().State().AddListener([this](OfferState state) { OnStateChanged(state); }, false));
  UntilDisposed(Service().OfferType().AddListener([this](NoAdsOfferType) { ShowOfferType(); }));
  UntilDisposed(Service().AdFreeTimeLeft().AddListener(
      [this](int64_t seconds) { View()->timerText->SetText(ToShortTimeFormat(seconds, _l12)); }));
  OnTap(View()->buyButton, [this] {
    if (Service().State().Value() != OfferState::Active) return;
    PlayTap(_feedback);
    Propose(PresenterCancellationToken()).Forget();
  });
}

void BuyNoAdsTemporaryOfferButtonPresenter::Localize() {
  View()->localizationTextComponent->Localize(_l12, DaysOf(Service()));
}

void BuyNoAdsTemporaryOfferButtonPresenter::ShowAtOnce(OfferState state) {
  View()->Owner().SetActive(state != OfferState::Inactive);
  if (state != OfferState::Inactive)
    View()->animator->SetTrigger(state == OfferState::Collected ? "IdleTimer" : "IdleLabel");
}

void BuyNoAdsTemporaryOfferButtonPresenter::ShowOfferType() {
  if (Service().State().Value() != OfferState::Collected)
    View()->SetSpecialOfferActive(Service().OfferType().Value() == NoAdsOfferType::Special);
}

void BuyNoAdsTemporaryOfferButtonPresenter::OnStateChanged(OfferState state) {
  if (state != OfferState::Inactive) Localize();
  if (state == OfferState::Inactive || !View()->Owner().ActiveSelf()) return ShowAtOnce(state);
  if (state == OfferState::Collected) TurnToTimer(PresenterCancellationToken()).Forget();
  if (state != OfferState::Active) return;
  View()->TurnTo("TransitionToLabel");
  ShowOfferType();
}

Task<> BuyNoAdsTemporaryOfferButtonPresenter::TurnToTimer(CancellationToken token) {
  co_await engine::Delay(kShowSuccessPurchaseAnimationTime, token);
  if (Service().State().Value() == OfferState::Collected) View()->TurnTo("TransitionToTimer");
}

Task<> BuyNoAdsTemporaryOfferButtonPresenter::Propose(CancellationToken token) {
  const Turn turn(_isProposing);
  if (turn) co_await Service().ShowPurchaseProposalPopup(PurchasePlacement::LobbyButton, token);
}

}  // namespace game
