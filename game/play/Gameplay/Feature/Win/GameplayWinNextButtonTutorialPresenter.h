#pragma once

#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// Measures how long a new player looks at the result before going on.
class GameplayWinNextButtonTutorialPresenter final : public BaseTutorialPresenter {
 public:
  explicit GameplayWinNextButtonTutorialPresenter(std::shared_ptr<TutorialServices> services)
      : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::ResultNextButton; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"031_result after 2nd tutorial"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](CancellationToken token) { return WaitForCustomStepCompletion(std::move(token)); }};
  }
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }
};

}  // namespace game
