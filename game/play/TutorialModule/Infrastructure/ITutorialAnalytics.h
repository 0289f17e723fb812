#pragma once

#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

// Reports how long the steps of tutorials take, and where players leave them.
class ITutorialAnalytics {
 public:
  virtual ~ITutorialAnalytics() = default;
  virtual void SendTutorialStep(TutorialType tutorialType, const std::string& stepName, float seconds) = 0;
  virtual void SendTutorialSkip(TutorialType tutorialType, const std::string& stepName, float seconds) = 0;
};

}  // namespace game
