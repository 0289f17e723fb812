#include "game/StandIns/Feature/StandInsInstaller.h"

#include "game/StandIns/Feature/Absent.h"
#include "game/StandIns/Feature/LobbyNeighbours.h"
#include "game/StandIns/Feature/OutsideServices.h"
#include "game/StandIns/Feature/Tournament.h"

namespace game {

void StandInsInstaller::InstallBindings(engine::Container& project) const {
  project.Install<stand_ins::TournamentInstaller>();
  project.Install<stand_ins::LobbyNeighboursInstaller>();
  project.Bind<IDebugCheatNotifier>().To<stand_ins::CheatNotifier>().AsSingle();
  project.Bind<IDebugPanelProvider>().To<stand_ins::DebugPanel>().AsSingle();
}

}  // namespace game
