/*
 * A tutorial with a single step, which relies on items made beforehand. InitializeTutorial fills
 * the three item references, and the step from GetTutorialSteps then positions and shows them. The
 * scroll bar itself is reached through the tutorial context and not kept here.
 */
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
    // The step holds a bare pointer to this presenter, so the presenter has to outlive the steps
    // it hands out.
    return {[this](CancellationToken token) { return ShowContentOverflowInfo(std::move(token)); }};
  }
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> ShowContentOverflowInfo(CancellationToken token);

  IMultimediaController& _multimediaController;
  // This and the two items below are unset until InitializeTutorial has created them.
  Ref<IInfoTextTutorialItem> _toolTipInfoText;
  Ref<IHighlightObjectTutorialItem> _highlightVerticalScrollHint;
  Ref<ISwipeZoneTutorialItem> _swipeZoneTutorialItem;
};

}  // namespace game
