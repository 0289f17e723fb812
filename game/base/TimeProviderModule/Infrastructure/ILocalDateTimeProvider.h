#pragma once

#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"

namespace game {

// The device's own clock in the place of the server's.
class ILocalDateTimeProvider : public IServerDateTimeProvider {};

}  // namespace game
