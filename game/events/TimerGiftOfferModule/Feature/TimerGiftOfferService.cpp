#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferService.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void TimerGiftOfferService::Initialize() {
  if (!IsOfferAvailable()) return State().SetValue(OfferState::Inactive);
  UpdateTimeLeft();
  if (_timeLeft.Value() == 0) return State().SetValue(OfferState::Ready);
  State().SetValue(OfferState::Active);
  RunTimer(_disposed.get_token()).Forget();
}

Task<> TimerGiftOfferService::RunTimer(CancellationToken token) {
  while (_timeLeft.Value() > 0) {
    co_await engine::Delay(1, token);
    UpdateTimeLeft();
  }
  State().SetValue(OfferState::Ready);
}

void TimerGiftOfferService::UpdateTimeLeft() {
  _timeLeft.SetValue(std::max<int64_t>(0, Model().timerDuration + Model().lastCollectTime - Now()));
}

int64_t TimerGiftOfferService::Now() const { return TimestampHelper::ToUnixTimestamp(_clock.UtcNow()); }

Task<bool> TimerGiftOfferService::CollectOffer(CancellationToken token) {
  if (State().Value() != OfferState::Ready) co_return false;
  if (!_offerRewardService.CollectReward(OfferName(), Model().reward)) co_return false;
  State().SetValue(OfferState::Collecting);
  Model().lastCollectTime = Now();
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
