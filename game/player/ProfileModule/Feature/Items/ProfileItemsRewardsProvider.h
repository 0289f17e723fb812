#pragma once

#include "engine/core/Waits.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsService.h"
#include "game/player/ProfileModule/Infrastructure/IProfileInventoryManager.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class ProfileItemsRewardsProvider final : public Object, public IProfileItemsRewardsProvider {
 public:
  ProfileItemsRewardsProvider(INavigation& navigation, IUserProfile& userProfile, IProfileService& profileService,
                              IProfileItemsProvider& itemsProvider, IInventoryProvider& inventoryProvider,
                              IProfileInventoryManager& inventoryManager, ProfileItemsService& itemsService)
      : _navigation(navigation),
        _userProfile(userProfile),
        _profileService(profileService),
        _itemsProvider(itemsProvider),
        _inventoryProvider(inventoryProvider),
        _inventoryManager(inventoryManager),
        _itemsService(itemsService) {}

  const Items& AllItems() const override { return _itemsProvider.CacheItems(); }
  Items VisibleItems() const override;
  void Initialize() override;
  Task<> CollectPendingRewardsAsync(CancellationToken token = {}) override;
  void RemoveItem(const std::string& itemId) override;
  void RemoveAllItems() override;

 private:
  // Gives the player everything that they have earned, and returns it.
  Items CollectAllRewards();

  INavigation& _navigation;
  IUserProfile& _userProfile;
  IProfileService& _profileService;
  IProfileItemsProvider& _itemsProvider;
  IInventoryProvider& _inventoryProvider;
  IProfileInventoryManager& _inventoryManager;
  ProfileItemsService& _itemsService;
  engine::Semaphore _screen{1};  // rewards are shown one after another, whoever asked for them
  Subscription _updates;
};

}  // namespace game
