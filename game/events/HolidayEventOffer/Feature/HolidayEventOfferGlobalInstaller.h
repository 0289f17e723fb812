#pragma once

#include "engine/core/Container.h"

namespace game {

struct HolidayEventOfferGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
