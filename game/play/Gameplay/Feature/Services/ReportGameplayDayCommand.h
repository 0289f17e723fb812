#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/UserTimeData.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Counts the days on which the player has played.
class ReportGameplayDayCommand final : public ICommand {
 public:
  ReportGameplayDayCommand(IUserProfile& userProfile, ITimeProviderSwitcher& time, IAnalytics& analytics)
      : _userProfile(userProfile), _time(time), _analytics(analytics) {}

  Task<> ExecuteAsync(CancellationToken) override {
    using Days = std::chrono::days;
    UserTimeData data = _userProfile.Get<UserTimeData>();
    const DateTime now = _time.UtcNow();
    const DateTime last = TimestampHelper::ToUnixTimestamp(data.lastActiveDateUnix);
    if (std::chrono::floor<Days>(now) - std::chrono::floor<Days>(last) >= Days(1)) {
      _analytics.AddUserProperty("gamedays", 1);
      data.lastActiveDateUnix = TimestampHelper::ToUnixTimestamp(now);
      _userProfile.Set(std::move(data));
    }
    return CompletedTask();
  }

 private:
  IUserProfile& _userProfile;
  ITimeProviderSwitcher& _time;
  IAnalytics& _analytics;
};

}  // namespace game
