#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/BoosterSelectionPopupForTutorialPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/GameplayMultiplayerResultPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/GameplayMultiplayerSettingsPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/LookingOpponentPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerTitlesResultPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Tutorials/BasicMultiplayerGameplayTutorial.h"

namespace game {

// What happens around a duel: the choice of boosters, the search for somebody, the pause, the end and the lessons.
struct MultiplayerPopupsInstaller {
  void InstallBindings(Module& module) const {
    module.Bind<BoostersSelectionServices>().AsSingle();
    BindScreen<BoostersSelectionPopupPresenter>(module, NavigationRoutes::BoostersSelectionPopup);
    BindScreen<BoosterSelectionPopupForTutorialPresenter>(module,
                                                          NavigationRoutes::BoosterSelectionPopupForTutorialPopup);
    BindScreen<LookingOpponentPopupPresenter>(module, NavigationRoutes::LookingOpponentPopup);
    BindScreen<LookingOpponentPopupForTutorialPresenter>(module,
                                                         NavigationRoutes::LookingOpponentPopupForTutorialPopup);
    BindScreen<GameplayMultiplayerSettingsPopupPresenter>(module, NavigationRoutes::GameplayMultiplayerSettingsPopup);
    BindScreen<MultiplayerTitlesResultPopupPresenter>(module, NavigationRoutes::MultiplayerTitlesResultPopup);
    BindScreen<GameplayMultiplayerResultPopupPresenter>(module, NavigationRoutes::MultiplayerGameplayResultPopup);
    BindScreen<GameplayMultiplayerTutorialResultPopupPresenter>(
        module, NavigationRoutes::MultiplayerTutorialGameplayResultPopup);
    BindLessons(module);
  }

 private:
  template <class Contract, class Lesson>
  static void BindLesson(Module& module) {
    module.Bind<Contract>().template To<Lesson>().AsTransient();
  }
  static void BindLessons(Module& module) {
    BindLesson<IBoosterSelectionTypeTutorialPresenter, TutorialBoosterSelectionPresenter>(module);
    BindLesson<ILookingOpponentTutorialPresenter, TutorialLookingOpponentPresenter>(module);
    BindLesson<IMultiplayerGameplayTutorialTypePresenter, BasicMultiplayerGameplayTutorialPresenter>(module);
    BindLesson<IMultiplayerGameplayResultTypeTutorialPresenter, MultiplayerGameplayResultTypeTutorialPresenter>(module);
    module.Project()
        .Bind<ITutorialCompletionAction>()
        .To<BasicMultiplayerGameplayTutorialCompletionAction>()
        .AsSingle();
  }
};

}  // namespace game
