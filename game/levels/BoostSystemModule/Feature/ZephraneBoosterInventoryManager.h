#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterAnalytics.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

// Keeps no counts: each answer is that of the current inventory.
class ZephraneBoosterInventoryManager final : public IBoosterInventoryManager {
 public:
  ZephraneBoosterInventoryManager(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock,
                                  IBoosterAnalytics& boosterAnalytics)
      : _inventoryProvider(inventoryProvider), _clock(clock), _boosterAnalytics(boosterAnalytics) {}

  void Initialize() override;
  BoosterInfo GetBoosterInfo(const std::string& boosterId) const override;
  BoosterInfo GiveBooster(const std::string& boosterId, int count, const std::string& source,
                          const std::string& reason) override;
  bool UseBooster(const std::string& boosterId, const std::string& source, const std::string& reason) override;
  bool ResetBoosterCount(const std::string& boosterId, const std::string& source, const std::string& reason) override;

 private:
  IInventoryProvider& _inventoryProvider;
  ITimeProviderSwitcher& _clock;
  IBoosterAnalytics& _boosterAnalytics;
  Subscription _updates;
};

}  // namespace game
