/*
 * Answers whether tutorial features are on by reading GameplaySettings. Nothing is cached: each
 * question reads the settings again, so the answer follows the value they hold at that moment.
 */
#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/ABTestingModule/Infrastructure/ICopyCipherHighlightBehavior.h"
#include "game/outside/ABTestingModule/Infrastructure/TutorialBehaviors.h"

namespace game {

class CopyCipherHighlightBehavior final : public ICopyCipherHighlightBehavior {
 public:
  explicit CopyCipherHighlightBehavior(const GameplaySettings& settings) : _settings(settings) {}
  // The setting is the last level with the highlight, inclusive: at 5, level 5 is active and level
  // 6 is not. 0 turns it off, and needs its own check because a currentLevel of 0 would pass the
  // comparison.
  bool IsActive(int currentLevel) override {
    const int lastLevel = _settings->TutorialCopyCipherHighlight();
    return lastLevel != 0 && lastLevel >= currentLevel;
  }

 private:
  // Not owned; it must outlive this object.
  const GameplaySettings& _settings;
};

// The tutorials that the settings switch on at 1.
class TutorialBehaviors final : public ITutorialProfileEnableBehavior,
                                public ITutorialShopEnterBehavior,
                                public ITutorialStartLevelBehavior {
 public:
  explicit TutorialBehaviors(const GameplaySettings& settings) : _settings(settings) {}
  bool IsTutorialEnabled() const override { return _settings->TutorialProfileEnable() == 1; }
  bool IsTutorialShopEnterEnabled() const override { return _settings->TutorialShopEnter() == 1; }
  bool IsActive() const override { return _settings->TutorialAssistedStartLevels() == 1; }

 private:
  const GameplaySettings& _settings;
};

}  // namespace game
