#pragma once

#include <vector>

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

enum class LevelAnalyticsEventType { LevelOver };

// Changes what analytics tells of the levels of one type. A module binds its own.
class ILevelAnalyticsModifier {
 public:
  virtual ~ILevelAnalyticsModifier() = default;
  virtual game::LevelType LevelType() const = 0;
  virtual LevelAnalyticsEventType EventType() const = 0;
  virtual void Modify(AnalyticsParameters& parameters) = 0;
};

class ILevelAnalyticsModifierRegistry {
 public:
  virtual ~ILevelAnalyticsModifierRegistry() = default;
  virtual std::vector<ILevelAnalyticsModifier*> Get(LevelType levelType, LevelAnalyticsEventType eventType) const = 0;
  virtual void ApplyModifiers(LevelType levelType, LevelAnalyticsEventType eventType,
                              AnalyticsParameters& parameters) const = 0;
};

}  // namespace game
