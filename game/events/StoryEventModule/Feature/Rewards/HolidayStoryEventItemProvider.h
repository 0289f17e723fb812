#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/StoryEventModule/Infrastructure/IHolidayStoryEventItemProvider.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventAnalytics.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class HolidayStoryEventItemProvider final : public Object,
                                            public IHolidayStoryEventItemProvider,
                                            public engine::IDisposable {
 public:
  HolidayStoryEventItemProvider(IUserProfile& userProfile, ICurrencyManager& currencyManager,
                                ITimeProviderSwitcher& clock, IHolidayStoryEventAnalytics& analytics,
                                IGiftActivityAnalytics& giftAnalytics)
      : _userProfile(userProfile),
        _currencyManager(currencyManager),
        _clock(clock),
        _analytics(analytics),
        _giftAnalytics(giftAnalytics) {}

  bool IsFreeItemAvailable() const override { return IsFreeItemCanBeReceived() && TimeLeft() < 1; }
  bool IsFreeItemCanBeReceived() const override { return _period > 0; }
  int64_t TimeLeft() const override { return _timeLeft.Value(); }
  bool TryGiveItem(int eventLevel, const std::string& eventLevelId) override;
  void Initialize(const HolidayStoryEventModel& holidayStoryEvent) override;
  void StopTimer() override { _timer.request_stop(); }
  void Dispose() override { StopTimer(); }

 private:
  int64_t SecondsToWait();
  void StartTimer();

  IUserProfile& _userProfile;
  ICurrencyManager& _currencyManager;
  ITimeProviderSwitcher& _clock;
  IHolidayStoryEventAnalytics& _analytics;
  IGiftActivityAnalytics& _giftAnalytics;

  int _period = 0;  // seconds
  int _amount = 0;
  ReactiveProperty<int64_t> _timeLeft;
  const Subscription _timeLeftChanges =
      _timeLeft.AddListener([this](int64_t seconds) { OnTimerUpdated.Raise(seconds); }, false);
  CancellationTokenSource _timer;
};

}  // namespace game
