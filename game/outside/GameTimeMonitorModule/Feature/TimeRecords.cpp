/*
 * Keeps moments under ids in the player's profile, stored as Unix timestamps. There is at most one
 * record added for an id, as a new one replaces the old.
 */
#include "game/outside/GameTimeMonitorModule/Feature/TimeRecords.h"

#include "game/base/Helpers/Infrastructure/AddOrReplace.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/player/UserProfile/Infrastructure/TimeRecordsData.h"

namespace game {

void TimeRecords::AddRecord(const std::string& recordId, DateTime dateTime) {
  _userProfile.Change<TimeRecordsData>([&](auto& data) {
    AddOrReplace(data.records, {recordId, TimestampHelper::ToUnixTimestamp(dateTime)}, &TimeRecordData::id);
  });
}

void TimeRecords::RemoveRecord(const std::string& recordId) {
  // Leaves the profile unchanged if there is nothing to remove.
  if (!GetRecord(recordId)) return;
  _userProfile.Change<TimeRecordsData>([&](auto& data) {
    std::erase_if(data.records, [&](const TimeRecordData& record) { return record.id == recordId; });
  });
}

// Gives nothing for an unknown id, so callers can tell a missing record from any stored time.
std::optional<DateTime> TimeRecords::GetRecord(const std::string& recordId) const {
  const auto* const record = Find(_userProfile.Get<TimeRecordsData>().records, recordId, &TimeRecordData::id);
  return record ? std::optional(TimestampHelper::ToUnixTimestamp(record->time)) : std::nullopt;
}

}  // namespace game
