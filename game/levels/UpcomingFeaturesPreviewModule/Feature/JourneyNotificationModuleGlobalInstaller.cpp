#include "game/levels/UpcomingFeaturesPreviewModule/Feature/JourneyNotificationModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/JourneyLevelRewardProgression.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/UpcomingFeaturesNotificationProgressionHandler.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/UpcomingFeaturesPreviewPresenter.h"

namespace game {

// In the project's container, where the rewards of other modules are found too.
void JourneyNotificationModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  BindAsset<JourneyNotificationSpriteCollection>(project, "Collections/JourneyNotificationSpriteCollection");
  project.Bind<IJourneyRewardProgression>().To<JourneyLevelRewardProgression>().AsSingle();
  project.Bind<IUpcomingFeaturesNotificationProgressionHandler>()
      .To<UpcomingFeaturesNotificationProgressionHandler>()
      .AsSingle();
  project.Bind<IUpcomingFeaturesPreviewPresenter>().To<UpcomingFeaturesPreviewPresenter>().AsTransient();
}

}  // namespace game
