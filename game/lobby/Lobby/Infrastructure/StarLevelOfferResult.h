#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace game {

// What the player did with the offer of a star level: took it for free, took it for an ad, or walked past.
enum class StarLevelOfferResult { Accepted = 0, AcceptedAndPaid = 1, Declined = 2 };

inline constexpr RouteParameter<JourneyLevelModel> kJourneyLevelModelParameter{"JourneyLevelModel"};

}  // namespace game
