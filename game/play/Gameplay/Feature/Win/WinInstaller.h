/*
 * Ties each of the five win popups to its route, so that navigating there opens the popup for that
 * type of level. What they share is bound as transient: the tutorial and tournament presenters
 * reach the popups inside WinPopupServices, which holds both.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/play/Gameplay/Feature/Win/WinPopupsOfOtherLevels.h"

namespace game {

// The ends of won levels.
struct WinInstaller {
  void InstallBindings(Module& module) const {
    module.Bind<GameplayWinNextButtonTutorialPresenter>().AsTransient();
    module.Bind<WinPopupTournamentInfoPresenter>().AsTransient();
    module.Bind<WinPopupServices>().AsTransient();
    BindScreen<GameplayWinPopupPresenter>(module, NavigationRoutes::WinPopup);
    BindScreen<GameplayTutorialWinPopupPresenter>(module, NavigationRoutes::TutorialWinPopup);
    BindScreen<DailyChallengeGameplayWinPopupPresenter>(module, NavigationRoutes::DailyChallengeWinPopup);
    // EventGameplayWinPopupPresenter gets no route: its constructor is protected, and the two
    // event popups supply its prefix and album.
    BindScreen<StoryEventGameplayWinPopupPresenter>(module, NavigationRoutes::StoryEventWinPopup);
    BindScreen<HolidayStoryEventGameplayWinPopupPresenter>(module, NavigationRoutes::HolidayStoryEventWinPopup);
  }
};

}  // namespace game
