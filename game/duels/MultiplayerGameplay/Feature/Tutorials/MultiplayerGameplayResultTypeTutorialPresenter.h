#pragma once

#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

class IMultiplayerGameplayResultTypeTutorialPresenter : public virtual ITutorialPresenter {};

// The result of the lesson's duel. It explains itself: the only step ends when the player leaves.
class MultiplayerGameplayResultTypeTutorialPresenter final : public BaseTutorialPresenter,
                                                             public IMultiplayerGameplayResultTypeTutorialPresenter {
 public:
  explicit MultiplayerGameplayResultTypeTutorialPresenter(std::shared_ptr<TutorialServices> services)
      : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::MultiplayerGameplayResultType; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"118_duel reward screen"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](auto token) { return WaitForCustomStepCompletion(token); }};
  }
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }
};

}  // namespace game
