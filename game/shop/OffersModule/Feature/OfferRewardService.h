#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/shop/OffersModule/Infrastructure/IOfferRewardService.h"

namespace game {

class OfferRewardService final : public IOfferRewardService {
 public:
  OfferRewardService(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock)
      : _inventoryProvider(inventoryProvider), _clock(clock) {}

  bool CollectReward(const std::string& offerName, const std::map<std::string, int>& reward) override;

 private:
  IInventoryProvider& _inventoryProvider;
  ITimeProviderSwitcher& _clock;
};

}  // namespace game
