#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/play/Gameplay/Infrastructure/LevelOverReason.h"

namespace game {

// Tells analytics how a level goes.
class IGameplayAnalytics {
 public:
  virtual ~IGameplayAnalytics() = default;
  virtual void SendLevelStartEvent(const LevelModel& level) = 0;
  virtual void SendLevelContinuedEvent(const LevelModel& level) = 0;
  virtual void SendLevelOverEvent(const LevelModel& level, LevelOverReason reason) = 0;
  virtual void SendLevelSkipEvent(const LevelModel& level) = 0;
  virtual void SendPreFailPopupActionEvent(const LevelModel& level, FailPopupActionResult result) = 0;
  virtual void SendPreFailPopupShownEvent(const LevelModel& level) = 0;
  virtual void SendBasicGameplayTutorialCompletedEvent() = 0;
  virtual void SendPausePopupShownEvent() = 0;
};

}  // namespace game
