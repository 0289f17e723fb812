#include "game/StandIns/Feature/StandInsInstaller.h"

#include "game/StandIns/Feature/Absent.h"
#include "game/StandIns/Feature/OutsideServices.h"

namespace game {

void StandInsInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<IDebugCheatNotifier>().To<stand_ins::CheatNotifier>().AsSingle();
  project.Bind<IDebugPanelProvider>().To<stand_ins::DebugPanel>().AsSingle();
}

}  // namespace game
