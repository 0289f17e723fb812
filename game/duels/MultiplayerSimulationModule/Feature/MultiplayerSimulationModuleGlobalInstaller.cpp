#include "game/duels/MultiplayerSimulationModule/Feature/MultiplayerSimulationModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/duels/MultiplayerSimulationModule/Feature/MultiplayerOpponentBackendService.h"
#include "game/duels/MultiplayerSimulationModule/Feature/OpponentActionFactory.h"

namespace game {

void MultiplayerSimulationModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "MultiplayerSimulationModule");
  module.Share<IMultiplayerOpponentBackendService>().To<MultiplayerOpponentBackendService>().AsSingle();
  module.Share<IOpponentActionFactory>().To<OpponentActionFactory>().AsSingle();
}

}  // namespace game
