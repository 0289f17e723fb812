#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferService.h"

#include "engine/core/Waits.h"
#include "game/base/Core/Infrastructure/CountDown.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void TimerGiftOfferService::Initialize() {
  if (!IsOfferAvailable()) return State().SetValue(OfferState::Inactive);
  if (SecondsLeft() > 0) State().SetValue(OfferState::Active);
  RunTimer(_disposed.get_token()).Forget();
}

Task<> TimerGiftOfferService::RunTimer(CancellationToken token) {
  co_await CountDown(
      _timeLeft, [this] { return SecondsLeft(); }, token);
  State().SetValue(OfferState::Ready);
}

int64_t TimerGiftOfferService::SecondsLeft() {
  return Model().timerDuration + Model().lastCollectTime - _clock.UnixNow();
}

Task<bool> TimerGiftOfferService::CollectOffer(CancellationToken token) {
  if (State().Value() != OfferState::Ready) co_return false;
  if (!_offerRewardService.CollectReward(OfferName(), Model().reward)) co_return false;
  State().SetValue(OfferState::Collecting);
  Model().lastCollectTime = _clock.UnixNow();
  _dataService.SaveOfferModel(Model());
  _giftAnalytics.SendGiftClaimedEvent(GiftPlacement::Shop);
  const bool isCancelled = co_await engine::Quiet(ShowGift(token));
  engine::ThrowIfCancelled(_disposed.get_token());
  // Also when the store closed under the popup: the player has the gift.
  Initialize();
  if (isCancelled) throw engine::OperationCanceledException();
  co_return true;
}

Task<> TimerGiftOfferService::ShowGift(CancellationToken token) {
  const NavigationOptions options({{NavigationParams::PriceAmount, GetRewardAmount()}});
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::GiftOfferRewardPopup, options, token);
}

}  // namespace game
