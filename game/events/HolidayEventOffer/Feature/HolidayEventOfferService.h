#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferDataService.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/levels/LevelRewardModule/Infrastructure/IInventoryItemPrefabProvider.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

// Offers one basket at a time while a holiday runs: always the one with the highest priority that is there. One that
// has to make room doesn't come back. Players who have finds without end are offered no more.
class HolidayEventOfferService final : public BaseOfferService<HolidayEventOfferModel, IHolidayEventOfferService>,
                                       public engine::IDisposable {
 public:
  // The last seconds of the event, in which nothing is offered any more.
  static constexpr int ShowThreshold = 1800;

  HolidayEventOfferService(ILevelProgressManager& levelProgressManager, IHolidayStoryEventService& event,
                           IRemoteResourcesGroupProvider& groups, INavigation& navigation,
                           HolidayEventOfferDataService& dataService, IUserProfile& userProfile,
                           ITimeProviderSwitcher& clock, IInventoryItemPrefabProvider& itemPrefabs,
                           IStoreService& store);

  std::string RemoteResourcesGroupId() const override;
  int64_t LastOfferShownDate() const override;
  int64_t OfferDisplayCooldown() const override;
  ReactiveProperty<std::shared_ptr<IHolidayOffer>>& CurrentOffer() override { return _currentOffer; }
  Task<> TryOpenOffer(OpenOfferReason reason, CancellationToken token) override;
  Task<bool> TryBuyOfferAsync(std::shared_ptr<IHolidayOffer> offer, CancellationToken token) override {
    return offer->TryBuyOfferAsync(std::move(token));
  }
  int64_t GetEndTime(const IHolidayOffer& offer) const override;
  void Dispose() override;

 protected:
  void Initialize() override;
  // The event says when it is time.
  bool IsOfferAvailable() override { return true; }

 private:
  using Offer = std::shared_ptr<IHolidayOffer>;

  void FollowEvent();
  void ForgetOffers();
  // Runs one basket after another.
  Task<> RunOffers(CancellationToken token);
  Task<> RunOffer(Offer offer, CancellationToken token);
  Task<> PreloadItems(CancellationToken token);
  Task<> PreloadOffer(Offer offer, CancellationToken token);
  // The first of the highest priority; nothing where none is there.
  Offer GetAvailableOffer() const;
  void Save() { _dataService.SaveOfferModel(Model()); }

  IHolidayStoryEventService& _event;
  IRemoteResourcesGroupProvider& _groups;
  INavigation& _navigation;
  HolidayEventOfferDataService& _dataService;
  IUserProfile& _userProfile;
  ITimeProviderSwitcher& _clock;
  IInventoryItemPrefabProvider& _itemPrefabs;
  IStoreService& _store;

  bool _isInitialized = false;
  ReactiveProperty<Offer> _currentOffer;
  CancellationTokenSource _loop;
  std::shared_ptr<engine::IDisposable> _items;  // the event's own pictures of what is sold
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
