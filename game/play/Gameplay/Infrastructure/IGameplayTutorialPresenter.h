#pragma once

#include "game/play/Gameplay/Infrastructure/IGameSession.h"
#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

class IGameplayContext;
class TutorialContainerView;

// Plays the tutorials of a play screen.
class IGameplayTutorialPresenter {
 public:
  virtual ~IGameplayTutorialPresenter() = default;
  // Raised before each step with its number, from 1, and the number of steps.
  Event<TutorialType, int, int> TutorialStepStarted;

  virtual void Initialize(TutorialContainerView& containerView, IGameplayContext& gameplayContext) = 0;
  virtual void SetGameSession(std::shared_ptr<IGameSession> gameSession) = 0;
  // Ends when the player is through, or has skipped it; fails where the screen does not know the tutorial.
  virtual Task<> PlayTutorial(TutorialType tutorialType, CancellationToken token) = 0;
  // Ends the tutorial that is playing, for good and with its reward.
  virtual void SkipTutorial() = 0;
  // The player did what the present step waits for.
  virtual void CompleteCustomTutorialStep() = 0;
  virtual void Dispose() = 0;
};

// Given to the popup that ends the first level.
inline constexpr RouteParameter<std::shared_ptr<IGameplayTutorialPresenter>> kTutorialPresenterParameter{
    "IGameplayTutorialPresenter"};

}  // namespace game
