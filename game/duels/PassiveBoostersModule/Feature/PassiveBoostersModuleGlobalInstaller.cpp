#include "game/duels/PassiveBoostersModule/Feature/PassiveBoostersModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/duels/PassiveBoostersModule/Feature/PassiveBoosterSelectionService.h"
#include "game/duels/PassiveBoostersModule/Feature/PassiveBoosterViewFactory.h"

namespace game {

void PassiveBoostersModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "PassiveBoostersModule");
  BindAsset<PassiveBoosterContainer>(project, "Collections/PassiveBoosterContainer");
  module.Bind<PassiveBoosterFactory>().AsSingle();
  module.Share<IPassiveBoosterSelectionService>().To<PassiveBoosterSelectionService>().AsSingle();
  module.Share<IPassiveBoosterViewFactory>().To<PassiveBoosterViewFactory>().AsSingle();
}

}  // namespace game
