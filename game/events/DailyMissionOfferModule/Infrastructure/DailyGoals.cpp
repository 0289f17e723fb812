#include "game/events/DailyMissionOfferModule/Infrastructure/DailyGoals.h"

namespace game {

constexpr std::pair<DailyGoalType, const char*> kIds[] = {{DailyGoalType::CompleteAnyLevels, "complete_any_levels"},
                                                          {DailyGoalType::PlayAnyGameTime, "play_time_minutes"}};

std::optional<DailyGoalType> ToDailyGoalType(const std::string& id) {
  for (const auto& [type, known] : kIds)
    if (id == known) return type;
  return std::nullopt;
}

std::string ToStringValue(DailyGoalType type) { return kIds[static_cast<size_t>(type)].second; }

}  // namespace game
