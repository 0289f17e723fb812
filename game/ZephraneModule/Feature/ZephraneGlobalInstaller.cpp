#include "game/ZephraneModule/Feature/ZephraneGlobalInstaller.h"

namespace game {

void ZephraneGlobalInstaller::InstallBindings(engine::Container&) const {}

}  // namespace game
