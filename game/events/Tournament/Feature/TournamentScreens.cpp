#include "game/events/Tournament/Feature/TournamentScreens.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/events/Tournament/Feature/Board/TournamentMainPopup.h"
#include "game/events/Tournament/Feature/Popups/SmallTournamentPopups.h"
#include "game/events/Tournament/Feature/Popups/TournamentEndPopup.h"

namespace game {

void BindTournamentScreens(Module& module) {
  BindScreen<TournamentWelcomePopupPresenter>(module, NavigationRoutes::TournamentWelcomePopup);
  BindScreen<TournamentMainPopupPresenter>(module, NavigationRoutes::TournamentMainPopup);
  BindScreen<TournamentEndPopupPresenter>(module, NavigationRoutes::TournamentEndPopup);
  BindScreen<TournamentWinPopupFramePresenter>(module, NavigationRoutes::TournamentWinPopupFrame);
  BindScreen<TournamentStreakSavedPopupPresenter>(module, NavigationRoutes::TournamentStreakSavedPopup);

  module.Share<TournamentPlayerItemsPool, engine::IInitializable>().To<TournamentPlayerItemsPool>().AsSingle();
  module.Bind<TournamentReviewWidgetPresenter>().AsTransient();
  module.Bind<TournamentPlayersListAnimationPresenter>().AsTransient();
  module.Bind<TournamentBaseRulesTutorialPresenter>().AsTransient();
  using Names = TournamentTutorialItemNames;
  for (const char* const item :
       {Names::TournamentMainPopupStep1, Names::TournamentMainPopupStep2, Names::TournamentMainPopupStep3})
    BindTutorialItem(module.Container(), item);
}

}  // namespace game
