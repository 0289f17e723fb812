#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferAnalytics.h"
#include "game/online/RemoteResourcesModule/Infrastructure/RemoteResourcePopup.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IPurchaseService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

// A basket with its price. What it cost before and how much is saved may be left out.
struct HolidayEventOfferView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Text> timer, price, oldPriceText, discountText;
  Ref<engine::Button> closeButton, buyButton;
  Ref<SceneObject> rewardsSpawnContainer;
  static inline const ComponentClass<HolidayEventOfferView> registered;
};

// What the popups of all baskets need of the game.
struct HolidayOfferPopupServices {
  IRemoteResourcesGroupProvider& groups;
  ITimeProviderSwitcher& clock;
  IStoreService& store;
  IHolidayEventOfferService& offers;
  IHolidayEventOfferAnalytics& analytics;
  IPurchaseService& purchases;
  engine::Container& container;
};

// Sells a basket, until it is bought, declined or over.
class BaseHolidayEventOfferPresenter : public RemoteResourcePopup<HolidayEventOfferView> {
 protected:
  BaseHolidayEventOfferPresenter(PopupServices& services, HolidayOfferPopupServices& offerServices, std::string prefab);

  std::string RemoteResourcesGroup() const override;
  void Prepare(HolidayEventOfferView& view) override;
  // Shows the time left, and closes the popup at its end.
  Task<> Run(CancellationToken token) override;

 private:
  void ShowRewards(HolidayEventOfferView& view, const StoreItem& item);
  void ShowPrices(HolidayEventOfferView& view, const StoreItem& item);
  Task<> Buy(CancellationToken token);
  int64_t SecondsLeft() const;

  HolidayOfferPopupServices& _offerServices;
  std::shared_ptr<IHolidayOffer> _offer;
  bool _isBuying = false;
};

struct HolidayEventFirstOfferPresenter final : BaseHolidayEventOfferPresenter {
  HolidayEventFirstOfferPresenter(PopupServices& services, HolidayOfferPopupServices& offerServices);
};
struct HolidayEventBestDealOfferPresenter final : BaseHolidayEventOfferPresenter {
  HolidayEventBestDealOfferPresenter(PopupServices& services, HolidayOfferPopupServices& offerServices);
};
struct HolidayEventLastChanceOfferPresenter final : BaseHolidayEventOfferPresenter {
  HolidayEventLastChanceOfferPresenter(PopupServices& services, HolidayOfferPopupServices& offerServices);
};

}  // namespace game
