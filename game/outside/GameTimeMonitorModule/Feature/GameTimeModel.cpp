#include "game/outside/GameTimeMonitorModule/Feature/GameTimeModel.h"

#include "game/base/Helpers/Infrastructure/EnumNames.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/UserTimeData.h"

namespace game {
namespace {

auto FindEntry(auto& data, TimeControllerType type) {
  const std::string name = ToStringValue(type);
  return std::find_if(data.timeEntries.begin(), data.timeEntries.end(),
                      [&](const UserTimeEntry& entry) { return entry.type == name; });
}

}  // namespace

int64_t GameTimeModel::GetTotalDurationByType(TimeControllerType type) const {
  const auto& data = _userProfile.Get<UserTimeData>();
  const auto entry = FindEntry(data, type);
  return entry == data.timeEntries.end() ? 0 : entry->duration;
}

void GameTimeModel::Store(TimeControllerType type, int64_t seconds) {
  _userProfile.Change<UserTimeData>([&](auto& data) {
    if (const auto entry = FindEntry(data, type); entry != data.timeEntries.end())
      entry->duration = seconds;
    else
      data.timeEntries.push_back({seconds, ToStringValue(type)});
  });
}

}  // namespace game
