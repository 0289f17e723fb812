#include "game/shop/AdvertisementModule/Feature/AdPoolParams.h"

#include <algorithm>

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

AdPoolParams::AdPoolParams(const std::vector<std::string>& adUnitIds, int initializeDelay, int recacheTimeout,
                           int maximumRequests, const std::map<std::string, std::vector<int>>& retryTimeouts,
                           std::string cheapestAdUnitId)
    : initializeDelayInSec(std::max(0, initializeDelay)),
      recacheTimeoutInSec(recacheTimeout > 0 ? recacheTimeout : kDefaultValidationTimeoutInSec),
      maxRequests(std::max(kDefaultMaxRequests, maximumRequests)),
      cheapestAdUnit(std::move(cheapestAdUnitId)) {
  for (const std::string& id : adUnitIds) {
    if (!id.empty()) adUnits.push_back(id);
    const std::vector<int>* const configured = Find(retryTimeouts, id);
    std::vector<int>& timeouts = retryTimeoutsInSec[id];
    if (configured) timeouts = *configured;
    if (timeouts.empty()) timeouts.push_back(kDefaultRetryInSec);
    for (int& timeout : timeouts)
      if (timeout <= 0) timeout = kDefaultRetryInSec;
  }
}

AdLoadParams AdPoolParams::For(const std::string& adUnitId) const {
  return {adUnitId, recacheTimeoutInSec, retryTimeoutsInSec.at(adUnitId), adUnitId == cheapestAdUnit};
}

}  // namespace game
