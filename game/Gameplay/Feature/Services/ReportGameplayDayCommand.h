/*
 * Compares the stored time of the last counted day with the present and, when a new UTC day has
 * begun, raises the "gamedays" property and stores the new time.
 */
#pragma once

#include "game/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/CommandsCommon/Infrastructure/ICommand.h"
#include "game/GameTimeMonitorModule/Infrastructure/UserTimeData.h"
#include "game/Helpers/Infrastructure/TimestampHelper.h"
#include "game/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Counts the days on which the player has played.
class ReportGameplayDayCommand final : public ICommand {
 public:
  ReportGameplayDayCommand(IUserProfile& userProfile, ITimeProviderSwitcher& time, IAnalytics& analytics)
      : _userProfile(userProfile), _time(time), _analytics(analytics) {}

  engine::Task<> ExecuteAsync(engine::CancellationToken) override {
    using Days = std::chrono::days;
    UserTimeData data = _userProfile.Get<UserTimeData>();
    const DateTime now = _time.UtcNow();
    const DateTime last = TimestampHelper::ToUnixTimestamp(data.lastActiveDateUnix);
    // Both times are cut to whole days, so the date counts and not the hours passed: 23:50 to
    // 00:10 is a new day, 00:10 to 23:50 is not. A clock set back gives a negative difference and
    // changes nothing.
    if (std::chrono::floor<Days>(now) - std::chrono::floor<Days>(last) >= Days(1)) {
      // A gap of several days still adds just one.
      _analytics.AddUserProperty("gamedays", 1);
      data.lastActiveDateUnix = TimestampHelper::ToUnixTimestamp(now);
      _userProfile.Set(std::move(data));
    }
    return engine::CompletedTask();
  }

 private:
  IUserProfile& _userProfile;
  ITimeProviderSwitcher& _time;
  IAnalytics& _analytics;
};

}  // namespace game
