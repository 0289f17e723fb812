/*
 * Reads and writes the totals in the profile, with one entry for each kind of time, found by the
 * text of its type. If that text changes, an old total is no longer found and counts as 0.
 */
#include "game/outside/GameTimeMonitorModule/Feature/GameTimeModel.h"

#include "game/base/Helpers/Infrastructure/AddOrReplace.h"
#include "game/base/Helpers/Infrastructure/EnumNames.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/UserTimeData.h"

namespace game {

int64_t GameTimeModel::GetTotalDurationByType(TimeControllerType type) const {
  const auto& entries = _userProfile.Get<UserTimeData>().timeEntries;
  const auto* const entry = Find(entries, ToStringValue(type), &UserTimeEntry::type);
  return entry ? entry->duration : 0;
}

// Replaces the whole total and adds nothing to it; AddDurationByType works out the sum beforehand.
void GameTimeModel::Store(TimeControllerType type, int64_t seconds) {
  _userProfile.Change<UserTimeData>([&](auto& data) {
    AddOrReplace(data.timeEntries, {seconds, ToStringValue(type)}, &UserTimeEntry::type);
  });
}

}  // namespace game
