#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"

namespace game {

// The first lesson: what the numbers mean, how to choose a cell and fill it, and what the colours of the keys say.
class BasicGameplayTutorialPresenter final : public BaseGameplayTutorial {
 public:
  BasicGameplayTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                 IMultimediaController& multimediaController, INavigation& navigation,
                                 IGameplayAnalytics& gameplayAnalytics, GameplaySettingModel& gameplaySettingModel)
      : BaseGameplayTutorial(std::move(services)),
        _multimediaController(multimediaController),
        _navigation(navigation),
        _gameplayAnalytics(gameplayAnalytics),
        _gameplaySettingModel(gameplaySettingModel) {}
  game::TutorialType TutorialType() const override { return TutorialType::BasicGameplay; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  engine::Task<> InitializeTutorial(engine::CancellationToken token) override;
  // The tutorial counts as completed once the level is solved; the last steps only wait for the popups after it.
  engine::Task<> AfterStep(int step, engine::CancellationToken token) override;
  engine::Task<> AfterTutorialEnd(engine::CancellationToken) override { return engine::CompletedTask(); }

 private:
  engine::Task<> ShowTutorialWelcomePopup();
  engine::Task<> ShowRuleAboutEncription(engine::CancellationToken token);
  engine::Task<> ChooseSlot(engine::CancellationToken token);
  engine::Task<> UserEnterLetter(engine::CancellationToken token);
  engine::Task<> ShowInfo(std::string textId, engine::CancellationToken token);
  engine::Task<> CompleteLevel(engine::CancellationToken token);

  // Marks the place and says what to do there, until the player taps it.
  engine::Task<> WaitForTap(engine::Ref<IHighlightObjectTutorialItem> highlight, engine::Vector2 position,
                            std::string text, engine::CancellationToken token);

  IMultimediaController& _multimediaController;
  INavigation& _navigation;
  IGameplayAnalytics& _gameplayAnalytics;
  GameplaySettingModel& _gameplaySettingModel;

  const PhraseLetterModel* _targetLetter = nullptr;  // which the player fills
  const PhraseLetterModel* _openedLetter = nullptr;  // the same letter, where it can be read
  engine::Ref<IInfoTextTutorialItem> _infoText;
  engine::Ref<IInfoTextTutorialItem> _encryptedLettersInfoText;
  engine::Ref<PhraseLetterTutorialItem> _phraseLetter;
  engine::Ref<IHighlightObjectTutorialItem> _highlightPhraseLetter;
  engine::Ref<IHighlightObjectTutorialItem> _highlightKeyboardLetter;
  engine::Ref<IInteractableTutorialItem> _tapArea;
};

}  // namespace game
