#pragma once

#include "engine/core/Waits.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

class ILookingOpponentTutorialPresenter : public virtual ITutorialPresenter {
 public:
  virtual void StopTutorial() = 0;
};

// The first search for an opponent explains itself: once it is seen, the lesson is done.
class TutorialLookingOpponentPresenter final : public BaseTutorialPresenter, public ILookingOpponentTutorialPresenter {
 public:
  explicit TutorialLookingOpponentPresenter(std::shared_ptr<TutorialServices> services)
      : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::LookingOpponent; }
  void StopTutorial() override { _isTutorialStopped = true; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"110_duel looking for"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](auto token) { return engine::While([this] { return _isTutorialStopped; }, token); }};
  }
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }

 private:
  bool _isTutorialStopped = false;
};

}  // namespace game
