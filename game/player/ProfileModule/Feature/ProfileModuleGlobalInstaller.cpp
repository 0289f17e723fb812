#include "game/player/ProfileModule/Feature/ProfileModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/player/ProfileModule/Feature/Items/ProfileInventoryManager.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemSources.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsProvider.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Feature/Items/ProfileService.h"
#include "game/player/ProfileModule/Feature/Items/RewardSourceProgression.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileButtonIconPresenter.h"
#include "game/player/ProfileModule/Feature/Popup/ProfilePopup.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileRewardStatusPopup.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileTutorialPopups.h"

namespace game {

void ProfileModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "ProfileModule");
  module.Share<IProfileService>().To<ProfileService>().AsSingle();
  module.Share<IProfileInventoryManager>().To<ProfileInventoryManager>().AsSingle();
  module.Share<IProfileItemsProvider>().To<ProfileItemsProvider>().AsSingle();
  module.Share<IProfileItemsRewardsProvider>().To<ProfileItemsRewardsProvider>().AsSingle();
  module.Share<IJourneyRewardProgression>().To<RewardSourceProgression>().AsSingle();
  module.Bind<ProfileAnalytics>().AsSingle();

  module.Bind<ProfileItemsService>().AsSingle();
  module.Bind<IProfileItemProgressService>().To<ProfileItemsLevelService>().AsSingle();
  module.Bind<IProfileItemProgressService>().To<ProfileItemsAdService>().AsSingle();
  module.Bind<IProfileItemProgressService, ProfileItemsPurchaseService>().To<ProfileItemsPurchaseService>().AsSingle();
  module.Bind<IProfileItemProgressService>().To<ProfileDailyChallengeService>().AsSingle();
  module.Bind<IProfileItemProgressService>().To<ProfileItemsGiftService>().AsSingle();

  BindAsset<ProfileCollection>(project, "Collections/ProfileCollection");
  module.Bind<ProfileItemServices>().AsSingle();
  module.Bind<ProfilePopupItemsFactory>().AsSingle();
  module.Share<IProfileButtonIconPresenter>().To<ProfileButtonIconPresenter>().AsTransient();
  BindScreen<ProfilePopupPresenter>(module, NavigationRoutes::ProfilePopup);
  BindScreen<ProfileRewardStatusPopupPresenter>(module, NavigationRoutes::ProfileRewardStatusPopup);
  BindScreen<ProfileWelcomePopupPresenter>(module, NavigationRoutes::ProfileWelcomePopup);
  BindScreen<ProfileTutorialNamePopupPresenter>(module, NavigationRoutes::ProfileTutorialNamePopup);
  BindScreen<ProfileTutorialTabsPopupPresenter>(module, NavigationRoutes::ProfileTutorialTabsPopup);
}

}  // namespace game
