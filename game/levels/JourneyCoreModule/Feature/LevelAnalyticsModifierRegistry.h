#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelAnalyticsModifierRegistry.h"

namespace game {

class LevelAnalyticsModifierRegistry final : public ILevelAnalyticsModifierRegistry {
 public:
  explicit LevelAnalyticsModifierRegistry(const std::vector<ILevelAnalyticsModifier*>& modifiers)
      : _modifiers(modifiers) {}

  std::vector<ILevelAnalyticsModifier*> Get(LevelType levelType, LevelAnalyticsEventType eventType) const override {
    std::vector<ILevelAnalyticsModifier*> fitting;
    for (ILevelAnalyticsModifier* modifier : _modifiers)
      if (modifier->LevelType() == levelType && modifier->EventType() == eventType) fitting.push_back(modifier);
    return fitting;
  }
  void ApplyModifiers(LevelType levelType, LevelAnalyticsEventType eventType,
                      AnalyticsParameters& parameters) const override {
    for (ILevelAnalyticsModifier* modifier : Get(levelType, eventType)) modifier->Modify(parameters);
  }

 private:
  const std::vector<ILevelAnalyticsModifier*> _modifiers;
};

}  // namespace game
