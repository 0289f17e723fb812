#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"

namespace game {

std::string GiftRewardPlacementExtensions::ToAnalyticsValue(GiftPlacement placement) {
  static constexpr const char* kTexts[] = {"unknown",     "after level", "lobby",   "shop",
                                           "daily goals", "story",       "holiday", "tutorial"};
  const auto index = static_cast<size_t>(placement);
  return kTexts[index < std::size(kTexts) ? index : 0];
}

}  // namespace game
