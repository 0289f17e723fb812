#pragma once

#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"

// Tutorials that explain one panel of the play screen each.
namespace game {

// A bubble below the panel, and a frame around it.
class BasePanelTutorial : public BaseGameplayTutorial {
 public:
  game::TutorialType TutorialType() const override { return _tutorialType; }

 protected:
  BasePanelTutorial(std::shared_ptr<TutorialServices> services, IMultimediaController& multimediaController,
                    game::TutorialType tutorialType, std::string stepName, std::string highlightName)
      : BaseGameplayTutorial(std::move(services)),
        _multimediaController(multimediaController),
        _tutorialType(tutorialType),
        _stepName(std::move(stepName)),
        _highlightName(std::move(highlightName)) {}

  std::vector<std::string> GetTutorialStepsNames() override { return {_stepName}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](auto token) { return Explain(token); }};
  }
  Task<> InitializeTutorial(CancellationToken token) override;
  // The only step.
  virtual Task<> Explain(CancellationToken token) = 0;

  // Puts bubble and frame there; the step shows them.
  void PointAt(engine::Vector2 position, const std::string& text);
  const Ref<IToolTipInfoTextTutorialItem>& ToolTip() const { return _toolTip; }
  const Ref<IHighlightObjectTutorialItem>& Highlight() const { return _highlight; }

 private:
  IMultimediaController& _multimediaController;
  const game::TutorialType _tutorialType;
  const std::string _stepName;
  const std::string _highlightName;
  Ref<IToolTipInfoTextTutorialItem> _toolTip;
  Ref<IHighlightObjectTutorialItem> _highlight;
};

// Where the phrase comes from: the player tries the button.
class LevelTopicHintTutorialPresenter final : public BasePanelTutorial {
 public:
  LevelTopicHintTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                  IMultimediaController& multimediaController)
      : BasePanelTutorial(std::move(services), multimediaController, TutorialType::LevelTopicHint,
                          "020_2n tutorial theme hint", GameplayTutorialItemNames::HighlightLevelTopicHint) {}

 protected:
  Task<> InitializeTutorial(CancellationToken token) override;
  Task<> Explain(CancellationToken token) override;

 private:
  Ref<IInteractableTutorialItem> _tapArea;
};

// The lamp, and the cell that it would open.
class OpenLetterBoosterTutorialPresenter final : public BasePanelTutorial {
 public:
  OpenLetterBoosterTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                     IMultimediaController& multimediaController)
      : BasePanelTutorial(std::move(services), multimediaController, TutorialType::OpenLetterBooster,
                          "021_booster lamp popup", GameplayTutorialItemNames::HighlightOpenLetterBooster) {}

 protected:
  Task<> InitializeTutorial(CancellationToken token) override;
  Task<> Explain(CancellationToken token) override;

 private:
  Ref<PhraseLetterTutorialItem> _phraseLetter;
};

// How many mistakes lose a level.
class MistakesTutorialPresenter final : public BasePanelTutorial {
 public:
  MistakesTutorialPresenter(std::shared_ptr<TutorialServices> services, IMultimediaController& multimediaController,
                            GameplaySettingModel& gameplaySettingModel)
      : BasePanelTutorial(std::move(services), multimediaController, TutorialType::Mistakes, "030_mistake popup open",
                          GameplayTutorialItemNames::HighlightMistakes),
        _gameplaySettingModel(gameplaySettingModel) {}

 protected:
  Task<> Explain(CancellationToken token) override;

 private:
  GameplaySettingModel& _gameplaySettingModel;
};

// Where new hints come from, once the last one is spent. Without a word: the player goes in, or on.
class OpenStoreTutorialPresenter final : public BaseGameplayTutorial {
 public:
  OpenStoreTutorialPresenter(std::shared_ptr<TutorialServices> services, IOfferManager& offerManager)
      : BaseGameplayTutorial(std::move(services)), _offerManager(offerManager) {}
  game::TutorialType TutorialType() const override { return TutorialType::OpenStore; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"050_shop tutorial"}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](auto token) { return ShowStore(token); }};
  }
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> ShowStore(CancellationToken token);

  IOfferManager& _offerManager;
  Ref<IHighlightObjectTutorialItem> _highlight;
  Ref<IInteractableTutorialItem> _screenArea;
  Ref<IInteractableTutorialItem> _buttonArea;
};

}  // namespace game
