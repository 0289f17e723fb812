#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferDataService.h"
#include "game/events/TimerGiftOfferModule/Infrastructure/ITimerGiftOfferService.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferRewardService.h"

namespace game {

class TimerGiftOfferService final : public BaseOfferService<TimerGiftOfferModel, ITimerGiftOfferService>,
                                    public engine::IDisposable {
 public:
  TimerGiftOfferService(IOfferRewardService& offerRewardService, ILevelProgressManager& levelProgressManager,
                        TimerGiftOfferDataService& dataService, INavigation& navigation,
                        IGiftActivityAnalytics& giftAnalytics, ITimeProviderSwitcher& clock)
      : BaseOfferService(OfferNames::TimerGiftOffer, levelProgressManager),
        _offerRewardService(offerRewardService),
        _dataService(dataService),
        _navigation(navigation),
        _giftAnalytics(giftAnalytics),
        _clock(clock) {}

  ReactiveProperty<int64_t>& TimeLeft() override { return _timeLeft; }
  int GetRewardAmount() const override { return Model().reward.begin()->second; }
  Task<bool> CollectOffer(CancellationToken token) override;
  void Dispose() override { _disposed.request_stop(); }

 protected:
  void Initialize() override;
  // A gift of nothing is none.
  bool IsOfferAvailable() override { return BaseOfferService::IsOfferAvailable() && !Model().reward.empty(); }

 private:
  Task<> ShowGift(CancellationToken token);
  // Until the gift is ready.
  Task<> RunTimer(CancellationToken token);
  int64_t SecondsLeft();

  IOfferRewardService& _offerRewardService;
  TimerGiftOfferDataService& _dataService;
  INavigation& _navigation;
  IGiftActivityAnalytics& _giftAnalytics;
  ITimeProviderSwitcher& _clock;

  ReactiveProperty<int64_t> _timeLeft;
  CancellationTokenSource _disposed;
};

}  // namespace game
