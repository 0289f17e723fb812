#include "game/duels/MultiplayerCore/Feature/MultiplayerCoreGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerProgress.h"

namespace game {

void MultiplayerCoreGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "MultiplayerCore");
  module.Share<IMultiplayerProgressModel>().To<MultiplayerProgressModel>().AsSingle();
  module.Share<IMultiplayerLevelProgressManager>().To<MultiplayerLevelProgressManager>().AsSingle();
  module.Share<IMultiplayerFeatureStatus>().To<MultiplayerFeatureStatus>().AsSingle();
}

}  // namespace game
