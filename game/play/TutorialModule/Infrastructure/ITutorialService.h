#pragma once

#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

// Keeps which tutorials the player has been through. Whoever asks whether one is due asks ITutorialManager.
class ITutorialService {
 public:
  virtual ~ITutorialService() = default;
  virtual bool IsTutorialCompleted(TutorialType tutorialType) const = 0;
  virtual void CompleteTutorial(TutorialType tutorialType) = 0;
  // For testers:
  virtual void ResetTutorial(TutorialType tutorialType) = 0;
  virtual void ResetAllTutorials() = 0;
  virtual void CompleteAllTutorials() = 0;
};

}  // namespace game
