/*
 * Gathers general facts about the player in one record: the registration date, counters of views
 * and launches, and how the tracking question went. Times are stored as JsonDateTime and turned
 * into DateTime when they are read.
 */
#pragma once

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/player/UserProfile/Infrastructure/JsonDateTime.h"

namespace game {

struct GeneralAnalytics {
  int interViewedCount = 0;
  int rewardedViewedCount = 0;
  int totalLaunches = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("interViewedCount", interViewedCount)("rewardedViewedCount", rewardedViewedCount);
    fields("totalLaunches", totalLaunches);
  }
};

// What became of the question for permission to track.
struct IDFAData {
  DateTime LastShownPopupTimeUtc() const { return lastShownPopupTime.ToUtc(); }

  int attStatus = 0;
  JsonDateTime lastShownPopupTime;
  int popupShownCount = 0;
  int cooldownCounter = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("attStatus", attStatus)("lastShownPopupTime", lastShownPopupTime);
    fields("popupShownCount", popupShownCount)("cooldownCounter", cooldownCounter);
    // Worked out from lastShownPopupTime at each call and no field of its own. The Z is added by
    // hand to mark the time as UTC, which is why the UTC value goes in.
    fields.Derived("LastShownPopupTimeUtc", TimestampHelper::ToAmplitudeTimestamp(LastShownPopupTimeUtc()) + "Z");
  }
};

struct GenericData {
  // A new record takes the moment of its making, so two default records made at different times
  // differ here.
  JsonDateTime registrationDate{engine::Clock::UtcNow()};
  GeneralAnalytics generalAnalyticData;
  IDFAData idfaData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("registrationDate", registrationDate)("generalAnalyticData", generalAnalyticData)("idfaData", idfaData);
  }
};

}  // namespace game
