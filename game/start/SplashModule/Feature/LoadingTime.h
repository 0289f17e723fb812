#pragma once

#include "engine/core/Time.h"
#include "game/base/GameCommon/Infrastructure/NumberExtensions.h"

namespace game {

// How long the application has been running, as the events of the start tell it.
inline std::string LoadingTime() { return ToImpressionString(static_cast<float>(engine::Time::Real())); }

}  // namespace game
