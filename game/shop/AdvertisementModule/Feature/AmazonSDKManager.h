#pragma once

#include <set>

#include "engine/platform/IBidPartner.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/shop/AdvertisementModule/Feature/AdFormats.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdLayerSettings.h"

namespace game {

// Asks the partner for a bid before an ad loads, and hands the answer to the ad network, whose own ads bid against it.
class AmazonSDKManager final : public Object {
 public:
  AmazonSDKManager(engine::IBidPartner& partner, engine::IAdMediation& mediation, IDebugMode& debugMode,
                   const AdNetworkAccounts& accounts)
      : _partner(partner), _mediation(mediation), _debugMode(debugMode), _accounts(accounts) {}

  void Initialize();
  // Ends when the ad unit knows the partner's answer, with whether that was a bid. Ads that fill the screen have one
  // bid a run; further ones end at once.
  Task<bool> LoadAdAsync(AdUnitType type, std::string adUnitId);

 private:
  engine::IBidPartner::Request RequestFor(AdUnitType type) const;

  engine::IBidPartner& _partner;
  engine::IAdMediation& _mediation;
  IDebugMode& _debugMode;
  const AdNetworkAccounts& _accounts;
  std::set<AdUnitType> _asked;
};

}  // namespace game
