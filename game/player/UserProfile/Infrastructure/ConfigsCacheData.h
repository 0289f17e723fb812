/*
 * Describes which stretches of levels lie in the cache, one entry for a range with its
 * collection's name and language. The total beside them is a stored field of its own and isn't
 * worked out from the ranges.
 */
#pragma once

#include <string>
#include <vector>

namespace game {

// Kept as a start and a length, so an empty range is simply one with a count of 0.
struct IntRange {
  int start = 0;
  int count = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("start", start)("count", count);
  }
};

// Levels of one collection that lie in the configuration's cache.
struct ConfigCacheRangeRecord {
  std::string name;
  std::string language;
  IntRange range;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("name", name)("language", language)("range", range);
  }
};

struct ConfigsCacheData {
  int totalFetchedLevelConfigs = 0;
  std::vector<ConfigCacheRangeRecord> rangeRecords;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("totalFetchedLevelConfigs", totalFetchedLevelConfigs)("rangeRecords", rangeRecords);
  }
};

}  // namespace game
