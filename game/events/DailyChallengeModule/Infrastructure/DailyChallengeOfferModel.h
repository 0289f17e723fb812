#pragma once

#include <set>

#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// The days that cost no ad.
enum class DailyChallengeFreeLevelType { All = 0, CurrentDay = 1, CurrentMonth = 2 };

struct DailyChallengeOfferModel final : OfferModel {
  DailyChallengeFreeLevelType freeLevelType = DailyChallengeFreeLevelType::All;
  std::set<std::string> supportedLanguages;
};

}  // namespace game
