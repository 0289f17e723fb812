#include "game/duels/MultiplayerCore/Feature/MultiplayerCoreGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerProgress.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerWelcomePopups.h"

namespace game {

void MultiplayerCoreGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "MultiplayerCore");
  module.Share<IMultiplayerProgressModel>().To<MultiplayerProgressModel>().AsSingle();
  module.Share<IMultiplayerLevelProgressManager>().To<MultiplayerLevelProgressManager>().AsSingle();
  module.Share<IMultiplayerFeatureStatus>().To<MultiplayerFeatureStatus>().AsSingle();
  BindScreen<MultiplayerWelcomePopupPresenter>(module, NavigationRoutes::MultiplayerWelcomePopup);
  BindScreen<MultiplayerWelcomeGiftPopupPresenter>(module, NavigationRoutes::MultiplayerWelcomeGiftPopup);
}

}  // namespace game
