#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerLevelsModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerConfigLoader.h"
#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerGlobalLevelsValidator.h"
#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerLevelService.h"
#include "game/duels/MultiplayerLevelsModule/Feature/TournamentsCollectionValidator.h"

namespace game {

void MultiplayerLevelsModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "MultiplayerLevelsModule");
  module.Share<IMultiplayerConfigLoader>().To<MultiplayerConfigLoader>().AsSingle();
  module.Share<IMultiplayerLevelService>().To<MultiplayerLevelService>().AsSingle();
  module.Share<IMultiplayerLevelCategoryService>().To<MultiplayerLevelCategoryService>().AsSingle();
  module.Share<ITournamentsCollectionValidator>().To<TournamentsCollectionValidator>().AsSingle();
  module.Share<IConfigValidator<MultiplayerGlobalLevelsCollection>>().To<MultiplayerGlobalLevelsValidator>().AsSingle();
}

}  // namespace game
