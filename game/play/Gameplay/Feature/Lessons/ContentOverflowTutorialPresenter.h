#pragma once

#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"

namespace game {

// Shows how to scroll a phrase that is too long for its place, until the next press anywhere.
class ContentOverflowTutorialPresenter final : public BaseGameplayTutorial {
 public:
  ContentOverflowTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                   IMultimediaController& multimediaController)
      : BaseGameplayTutorial(std::move(services)), _multimediaController(multimediaController) {}
  game::TutorialType TutorialType() const override { return TutorialType::ContentOverflow; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"041_scroll tutorial"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](engine::CancellationToken token) { return ShowContentOverflowInfo(std::move(token)); }};
  }
  engine::Task<> InitializeTutorial(engine::CancellationToken token) override;

 private:
  engine::Task<> ShowContentOverflowInfo(engine::CancellationToken token);

  IMultimediaController& _multimediaController;
  engine::Ref<IInfoTextTutorialItem> _toolTipInfoText;
  engine::Ref<IHighlightObjectTutorialItem> _highlightVerticalScrollHint;
  engine::Ref<ISwipeZoneTutorialItem> _swipeZoneTutorialItem;
};

}  // namespace game
