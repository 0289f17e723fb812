/*
 * Declares the installer that binds the profile services in the project's container.
 */
#pragma once

#include "engine/core/Container.h"

namespace game {

struct UserProfileGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
