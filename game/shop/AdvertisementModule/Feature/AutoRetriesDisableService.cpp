#include "game/shop/AdvertisementModule/Feature/AutoRetriesDisableService.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "game/shop/AdvertisementModule/Feature/AdLogger.h"

namespace game {

std::vector<std::string> AutoRetriesDisableService::ManagedAdUnits(AdUnitType type) const {
  const std::vector<std::string> ids = (type == AdUnitType::Rewarded ? _rewarded : _interstitials).GetIdentifiers();
  const bool isManaged = _strategySettings.GetLoadStrategy() == AdUnitLoadStrategy::Pooling || ids.size() != 1;
  return isManaged ? ids : std::vector<std::string>();
}

void AutoRetriesDisableService::DisableAutoRetriesIfNeeded(AdUnitType type) {
  try {
    for (const std::string& id : ManagedAdUnits(type))
      _mediation.SetExtraParameter(ToFormat(type), id, "disable_auto_retries", "true");
  } catch (const std::exception& exception) {
    AdLogger::LogError(
        fmt::format("Error while disabling auto retries for {} ad: {}", TitleOf(type), exception.what()));
  }
}

void AutoRetriesDisableService::DisableB2BIfNeeded() {
  try {
    std::vector<std::string> ids = ManagedAdUnits(AdUnitType::Interstitial);
    for (const std::string& id : ManagedAdUnits(AdUnitType::Rewarded)) ids.push_back(id);
    if (!ids.empty()) _mediation.SetExtraParameter("disable_b2b_ad_unit_ids", fmt::format("{}", fmt::join(ids, ",")));
  } catch (const std::exception& exception) {
    AdLogger::LogError(std::string("Error while disabling B2B for ad units: ") + exception.what());
  }
}

}  // namespace game
