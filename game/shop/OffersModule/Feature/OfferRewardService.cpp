#include "game/shop/OffersModule/Feature/OfferRewardService.h"

#include "game/online/ZephraneModule/Infrastructure/InventoryChange.h"

namespace game {

bool OfferRewardService::CollectReward(const std::string& offerName, const std::map<std::string, int>& reward) {
  IInventory* const inventory = _inventoryProvider.CurrentInventory();
  if (!inventory) return false;
  std::vector<SeveralItem> changes;
  for (const auto& [itemId, amount] : reward)
    changes.push_back(MakeInventoryChange(*inventory, _clock, itemId, amount, offerName, "reward"));
  if (!inventory->MakeInventoryTransaction(std::move(changes))) return false;
  _boosterAnalytics.SendBoosterReceivedEvent(reward, offerName);
  return true;
}

}  // namespace game
