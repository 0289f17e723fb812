#pragma once

#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"

// What the daily challenge adds to a level.
namespace game {

// Words that come with a hint of their own.
class DailyChallengeGameplayTutorialPresenter final : public BaseGameplayTutorial {
 public:
  DailyChallengeGameplayTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                          IMultimediaController& multimediaController)
      : BaseGameplayTutorial(std::move(services)), _multimediaController(multimediaController) {}
  game::TutorialType TutorialType() const override { return TutorialType::DailyChallengeGameplay; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"080_dc tap", "081_dc definition"}; }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> SelectFirstLetter(CancellationToken token);
  Task<> ShowWordHintInfo(CancellationToken token);

  IMultimediaController& _multimediaController;
  Ref<IHighlightObjectTutorialItem> _highlightPhraseLetter;
  Ref<IInfoTextTutorialItem> _infoText;
  Ref<IToolTipInfoTextTutorialItem> _toolTip;
  Ref<IHighlightObjectTutorialItem> _highlightWord;
  Ref<IHighlightObjectTutorialItem> _highlightHint;
  Ref<IInteractableTutorialItem> _tapArea;
};

// Only tells analytics of the first daily challenge that is won.
class DailyChallengeFirstLevelCompleteTutorialPresenter final : public BaseGameplayTutorial {
 public:
  explicit DailyChallengeFirstLevelCompleteTutorialPresenter(std::shared_ptr<TutorialServices> services)
      : BaseGameplayTutorial(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::DailyChallengeFirstLevelComplete; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"082_dc win"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[](auto) { return CompletedTask(); }};
  }
};

}  // namespace game
