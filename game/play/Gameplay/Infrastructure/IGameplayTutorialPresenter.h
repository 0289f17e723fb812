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
  virtual void Initialize(TutorialContainerView& containerView, IGameplayContext& gameplayContext) = 0;
  virtual void SetGameSession(std::shared_ptr<IGameSession> gameSession) = 0;
  // Ends when the player is through; fails where the screen does not know the tutorial.
  virtual engine::Task<> PlayTutorial(TutorialType tutorialType, engine::CancellationToken token) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
