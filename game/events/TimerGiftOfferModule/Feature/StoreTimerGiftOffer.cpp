#include "game/events/TimerGiftOfferModule/Feature/StoreTimerGiftOffer.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"

namespace game {

void StoreTimerGiftOfferPresenter::Initialize() {
  const LocalizationArgs amount = {{"RewardAmount", std::to_string(Service().GetRewardAmount())}};
  View()->localizationTextComponent->Localize(_l12, amount);
  const OfferState state = Service().State().Value();
  if (state == OfferState::Ready) View()->animator->SetTrigger("UnlockIdle");
  if (state == OfferState::Active) View()->animator->SetTrigger("LockIdle");

  OnTap(View()->collectButton, [this] {
    if (Service().State().Value() == OfferState::Ready) Collect(PresenterCancellationToken()).Forget();
  });
  UntilDisposed(Service().TimeLeft().AddListener(
      [this](int64_t seconds) { View()->timerText->SetText(ToShortTimeFormat(seconds, _l12)); }));
  UntilDisposed(Service().State().AddListener([this](OfferState changed) { OnStateChanged(changed); }, false));
}

void StoreTimerGiftOfferPresenter::OnStateChanged(OfferState state) {
  if (state != OfferState::Ready) return;
  _multimediaController.PlaySound(AudioSoundParams::StoreShelfOpen);
  View()->animator->SetTrigger("TransitionToUnlock");
}

Task<> StoreTimerGiftOfferPresenter::Collect(CancellationToken token) {
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  _multimediaController.PlaySound(AudioSoundParams::GiftFly);
  View()->flyingGift->Fly(0.35f, engine::Ease::CircIn, 2.5f).Forget();
  View()->flyingGift->Land(0.75f).Forget();
  View()->animator->SetTrigger("HideGift");
  co_await Service().CollectOffer(token);
  _multimediaController.PlaySound(AudioSoundParams::StoreShelfClose);
  View()->animator->SetTrigger(Service().State().Value() == OfferState::Ready ? "UnlockIdle" : "TransitionToLock");
}

}  // namespace game
