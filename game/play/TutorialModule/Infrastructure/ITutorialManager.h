#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

// Says when a tutorial is due. Any module may bind one in the project's container; a tutorial has one at most, and
// without any it is due until it is completed.
class ITutorialActivationCondition {
 public:
  virtual ~ITutorialActivationCondition() = default;
  virtual game::TutorialType TutorialType() const = 0;
  virtual bool CheckActivationCondition() = 0;
};

// What the player gets for a tutorial; bound like a condition.
class ITutorialCompletionAction {
 public:
  virtual ~ITutorialCompletionAction() = default;
  virtual game::TutorialType TutorialType() const = 0;
  virtual void GiveReward() = 0;
  virtual Task<> ShowCompleteResult(CancellationToken token) = 0;
};

// Knows which tutorials are due, and ends them.
class ITutorialManager {
 public:
  virtual ~ITutorialManager() = default;

  Event<TutorialType> TutorialStartTriggered;
  Event<TutorialType> TutorialCompleted;

  // False once the player has been through it, and while its own condition does not hold.
  virtual bool IsTutorialActive(TutorialType tutorialType) = 0;
  // Only tells the others.
  virtual void StartTutorial(TutorialType tutorialType) = 0;
  // Tells the others, stores it, and gives the reward if there is one.
  virtual void CompleteTutorialAndGiveReward(TutorialType tutorialType) = 0;
  // Shows what the player got, where there is something to show.
  virtual Task<> ShowCompleteResult(TutorialType tutorialType, CancellationToken token) = 0;
};

}  // namespace game
