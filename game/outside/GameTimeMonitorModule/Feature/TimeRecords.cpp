#include "game/outside/GameTimeMonitorModule/Feature/TimeRecords.h"

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/player/UserProfile/Infrastructure/TimeRecordsData.h"

namespace game {
namespace {

auto FindRecord(auto& records, const std::string& id) {
  return std::find_if(records.begin(), records.end(), [&](const TimeRecordData& record) { return record.id == id; });
}

}  // namespace

void TimeRecords::AddRecord(const std::string& recordId, DateTime dateTime) {
  TimeRecordsData data = _userProfile.Get<TimeRecordsData>();
  const int64_t time = TimestampHelper::ToUnixTimestamp(dateTime);
  if (const auto record = FindRecord(data.records, recordId); record != data.records.end())
    record->time = time;
  else
    data.records.push_back({recordId, time});
  _userProfile.Set(std::move(data));
}

void TimeRecords::RemoveRecord(const std::string& recordId) {
  TimeRecordsData data = _userProfile.Get<TimeRecordsData>();
  const auto record = FindRecord(data.records, recordId);
  if (record == data.records.end()) return;
  data.records.erase(record);
  _userProfile.Set(std::move(data));
}

std::optional<DateTime> TimeRecords::GetRecord(const std::string& recordId) const {
  const auto& records = _userProfile.Get<TimeRecordsData>().records;
  const auto record = FindRecord(records, recordId);
  if (record == records.end()) return std::nullopt;
  return TimestampHelper::ToUnixTimestamp(record->time);
}

}  // namespace game
