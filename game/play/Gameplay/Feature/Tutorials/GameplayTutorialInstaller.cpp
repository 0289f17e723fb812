#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/play/Gameplay/Feature/Tutorials/BasicGameplayTutorialPresenter.h"
#include "game/play/Gameplay/Feature/Tutorials/DailyChallengeTutorials.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialConditions.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialPopupPresenter.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialPresenter.h"
#include "game/play/Gameplay/Feature/Tutorials/PanelTutorials.h"

namespace game {
namespace {

void BindItems(engine::Container& container) {
  using Names = GameplayTutorialItemNames;
  for (const char* const name :
       {Names::InfoText, Names::EncryptedLettersInfoText, Names::InfoKeyboardText, Names::PhraseLetter,
        Names::HighlightPhraseLetter, Names::HighlightKeyboardLetter, Names::HighlightLevelTopicHint,
        Names::HighlightStoreButton, Names::HighlightOpenLetterBooster, Names::HighlightMistakes, Names::SwipeZone,
        Names::HighlightWinPopupNextButton, Names::HighlightPhraseHint, Names::HighlightPhraseToolbarHint})
    BindTutorialItem(container, name);
  BindTutorialItem(container, Names::HighlightVerticalScroll, "TutorialItems/HighlightVerticalScrollTutorialItem");
}

template <class... Tutorials>
void BindTutorials(engine::Container& container) {
  (container.Bind<BaseGameplayTutorial>().To<Tutorials>().AsTransient(), ...);
}

template <class... Conditions>
void BindConditions(engine::Container& project) {
  (project.Bind<ITutorialActivationCondition>().To<Conditions>().AsSingle(), ...);
}

}  // namespace

void GameplayTutorialInstaller::InstallBindings(Module& module) const {
  BindItems(module.Container());
  BindTutorials<BasicGameplayTutorialPresenter, LevelTopicHintTutorialPresenter, OpenLetterBoosterTutorialPresenter,
                MistakesTutorialPresenter, OpenStoreTutorialPresenter, DailyChallengeGameplayTutorialPresenter,
                DailyChallengeFirstLevelCompleteTutorialPresenter>(module.Container());
  module.Bind<IGameplayTutorialPresenter>().To<GameplayTutorialPresenter>().AsTransient();
  module.Bind<GameplayTutorialTopPanelPresenter>();
  module.Bind<GameplayTutorialContext>();
  BindConditions<BasicGameplayTutorialActivationCondition, OpenStoreTutorialActivationCondition,
                 DailyChallengeFirstLevelCompleteTutorialActivationCondition, ProfileTutorialActivationCondition>(
      module.Project());
  module.Project().Bind<ITutorialCompletionAction>().To<BasicGameplayTutorialCompletionAction>().AsSingle();
  BindScreen<GameplayTutorialPopupPresenter>(module, NavigationRoutes::GameplayTutorialPopup);
}

}  // namespace game
