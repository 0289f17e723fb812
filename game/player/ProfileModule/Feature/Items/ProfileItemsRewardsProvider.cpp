#include "game/player/ProfileModule/Feature/Items/ProfileItemsRewardsProvider.h"

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/player/ProfileModule/Infrastructure/ProfileConstants.h"

namespace game {

IProfileItemsRewardsProvider::Items ProfileItemsRewardsProvider::VisibleItems() const {
  Items items = AllItems();
  std::erase_if(items, [](const auto& item) { return !item->IsVisible(); });
  return items;
}

void ProfileItemsRewardsProvider::Initialize() {
  _itemsProvider.CacheItems();
  _updates = _itemsService.ItemUpdated.Subscribe([this](const std::string&) { CollectPendingRewardsAsync().Forget(); });
}

Task<> ProfileItemsRewardsProvider::CollectPendingRewardsAsync(CancellationToken token) {
  if (!_profileService.IsActive() || !_profileService.IsTutorialComplete()) co_return;
  const Items collected = CollectAllRewards();
  co_await _screen.Take(token);
  const ActionDisposable leave([this] { _screen.Release(); });
  for (const std::shared_ptr<ProfileModel>& item : collected) {
    // The store tells of what was bought there.
    if (item->SourceType() == ProfileSourceType::Purchase || item->IsAvailableFromStart()) continue;
    co_await _navigation.WaitUntilFree(NavigationRoutes::ProfileRewardStatusPopup, token);
    NavigationOptions options({{NavigationParams::ProfileItemId, item->Id()}});
    co_await NavigateAndAutoCloseOnCancel(_navigation, NavigationRoutes::ProfileRewardStatusPopup,
                                          std::move(options.OnTop().KeepMemory()), token);
  }
}

IProfileItemsRewardsProvider::Items ProfileItemsRewardsProvider::CollectAllRewards() {
  Items earned = AllItems();
  std::erase_if(earned, [](const auto& item) { return item->IsItemReceived() || !item->IsPossibleToClaim(); });
  for (const std::shared_ptr<ProfileModel>& item : earned) {
    if (!_inventoryManager.IsItemReceived(item->Id()))
      _inventoryManager.GiveItem(item->Id(), 1, ProfileConstants::SourceProfile, ProfileConstants::ReasonReward);
    item->SetAsReceived();
    item->SetNewStatus(true);
    _profileService.SaveModel(*item);
  }
  IInventory* const inventory = _inventoryProvider.CurrentInventory();
  if (!earned.empty() && inventory) inventory->SyncCachedInventoryAsync().Forget();
  return earned;
}

void ProfileItemsRewardsProvider::RemoveItem(const std::string& itemId) {
  const std::shared_ptr<ProfileModel> item = _itemsProvider.GetItemById(itemId);
  if (!item) return;
  _inventoryManager.ResetItem(itemId, ProfileConstants::SourceProfile, ProfileConstants::ReasonCheat);
  item->Clear();
  _profileService.SaveModel(*item);
}

void ProfileItemsRewardsProvider::RemoveAllItems() {
  _userProfile.Change<CharacterInfo>([&](auto& info) {
    for (const std::shared_ptr<ProfileItemData>& item : info.itemsData)
      if (item) RemoveItem(item->itemId);
    info.itemsData.clear();
  });
}

}  // namespace game
