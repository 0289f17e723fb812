#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterAnalytics.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/shop/OffersModule/Infrastructure/IOfferRewardService.h"

namespace game {

class OfferRewardService final : public IOfferRewardService {
 public:
  OfferRewardService(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock,
                     IBoosterAnalytics& boosterAnalytics)
      : _inventoryProvider(inventoryProvider), _clock(clock), _boosterAnalytics(boosterAnalytics) {}

  bool CollectReward(const std::string& offerName, const std::map<std::string, int>& reward) override;

 private:
  IInventoryProvider& _inventoryProvider;
  ITimeProviderSwitcher& _clock;
  IBoosterAnalytics& _boosterAnalytics;
};

}  // namespace game
