/*
 * Keeps the record of cached level ranges per configuration and language, along with a count of
 * fetched configurations. Reads go straight to the profile's data; changes to the ranges are made
 * on a copy, which is then set back as a whole. MergeRanges keeps the ranges of a pack apart from
 * each other, and ContainsRange relies on that when it looks for a single record that holds the
 * whole request.
 */
#include "game/levels/RuntimeConfigurationModule/Feature/ConfigsCacheDataModel.h"

#include <algorithm>

namespace game {
namespace {

// A negative count marks the whole configuration; the start then has no meaning.
constexpr IntRange kWhole{0, -1};
bool IsWhole(const IntRange& range) { return range.count < 0; }

// The predicate refers to both strings without copying them, so they must outlive it.
auto IsPack(const std::string& configName, const std::string& languageCode) {
  return [&](const ConfigCacheRangeRecord& record) {
    return record.name == configName && record.language == languageCode;
  };
}

}  // namespace

void ConfigsCacheDataModel::IncrementTotalFetchedLevelConfigs() {
  _userProfile.Change<ConfigsCacheData>([&](auto& data) { ++data.totalFetchedLevelConfigs; });
}

bool ConfigsCacheDataModel::ContainsRange(const std::string& configName, const std::string& languageCode, int start,
                                          int count) const {
  // An empty request is never contained. The end is exclusive: a record with start 10 and count 20
  // holds a request for 15 levels from 15, as 30 <= 30.
  return count > 0 && std::ranges::any_of(AllRanges(), [&](const ConfigCacheRangeRecord& record) {
           const IntRange& range = record.range;
           return IsPack(configName, languageCode)(record) &&
                  (IsWhole(range) || (start >= range.start && start + count <= range.start + range.count));
         });
}

void ConfigsCacheDataModel::MergeRanges(const std::string& configName, const std::string& languageCode, int start,
                                        int count) {
  ConfigsCacheData data = Data();
  const auto isPack = IsPack(configName, languageCode);
  const auto isSame = [&](const auto& record) { return isPack(record) && IsWhole(record.range); };
  // A whole record already covers anything that could be added.
  if (std::ranges::any_of(data.rangeRecords, isSame)) return;

  IntRange merged = count > 0 ? IntRange{start, count} : kWhole;
  // One pass is enough because the stored ranges neither overlap nor touch: growing over one of
  // them cannot reach another that the new range did not reach itself.
  std::erase_if(data.rangeRecords, [&](const ConfigCacheRangeRecord& record) {
    const IntRange& range = record.range;
    if (!isPack(record)) return false;
    if (IsWhole(merged)) return true;
    const int end = merged.start + merged.count, rangeEnd = range.start + range.count;
    // Strict comparisons let touching ranges join: 0 to 10 and 10 to 15 become start 0, count 15.
    if (end < range.start || rangeEnd < merged.start) return false;
    merged.start = std::min(merged.start, range.start);
    merged.count = std::max(end, rangeEnd) - merged.start;
    return true;
  });
  data.rangeRecords.push_back({configName, languageCode, merged});
  _userProfile.Set(std::move(data));
}

void ConfigsCacheDataModel::RemovePackRanges(const std::string& configName, const std::string& languageCode) {
  ConfigsCacheData data = Data();
  // Writes the profile only if something was removed.
  if (std::erase_if(data.rangeRecords, IsPack(configName, languageCode))) _userProfile.Set(std::move(data));
}

}  // namespace game
