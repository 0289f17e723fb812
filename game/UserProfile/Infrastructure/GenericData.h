/*
 * Two nested records of counters that start at 0. Describe lists the fields by name to a visitor,
 * the inner record as one field of the outer.
 */
#pragma once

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

struct GenericData {
  GeneralAnalytics generalAnalyticData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("generalAnalyticData", generalAnalyticData);
  }
};

}  // namespace game
