#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

// Whether a level's ad break is its first.
enum class AdBreakGameplayPopupType { FirstShow = 0, Common = 1 };

inline constexpr RouteParameter<AdBreakGameplayPopupType> kAdBreakGameplayPopupTypeParameter{
    "AdBreakGameplayPopupType"};

}  // namespace game
