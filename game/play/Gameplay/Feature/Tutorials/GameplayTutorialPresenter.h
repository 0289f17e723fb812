#pragma once

#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"
#include "game/play/TutorialModule/Infrastructure/TutorialRunner.h"

namespace game {

// Each play screen has its own, with tutorials of its own.
class GameplayTutorialPresenter final : public TutorialRunner<BaseGameplayTutorial>, public IGameplayTutorialPresenter {
 public:
  explicit GameplayTutorialPresenter(std::vector<std::shared_ptr<BaseGameplayTutorial>> tutorials)
      : TutorialRunner(tutorials) {}

  void Initialize(TutorialContainerView& containerView, IGameplayContext& gameplayContext) override;
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  Task<> PlayTutorial(TutorialType tutorialType, CancellationToken token) override;
  void SkipTutorial() override;
  void CompleteCustomTutorialStep() override;
  void Dispose() override { DisposeActive(); }
};

}  // namespace game
