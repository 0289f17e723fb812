#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IInAppProductStorage.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IPurchaseService.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

// The baskets differ in when they come, and in what ends them early.
namespace game {

// What all of them need of the game.
struct HolidayOfferTools {
  ITimeProviderSwitcher& clock;
  IStoreService& store;
  IPurchaseService& purchases;
  IInAppProductStorage& products;
  IDeferredPurchasesService& deferredPurchases;
  IHolidayStoryEventService& event;
};

class HolidayOfferBase : public Object, public IHolidayOffer {
 public:
  const HolidayOfferConfig& Config() const override { return _config; }
  HolidayOfferState State() const override { return _state; }
  int64_t EndTime() const override { return _endTime; }

  void Initialize(HolidayOfferConfig config, HolidayOfferState state, int64_t endTime) override;
  void Activate() override;
  void Deactivate() override { Set(HolidayOfferState::Finished); }
  Task<> ExecuteAsync(CancellationToken token) override;
  Task<bool> TryBuyOfferAsync(CancellationToken token) override;
  void OnTimeExtended() override {}
  void Reset() override { Set(HolidayOfferState::WaitCondition); }

 protected:
  HolidayOfferBase(HolidayOfferTools& tools, IHolidayEventOfferService& service) : _tools(tools), _service(service) {}

  // Leaves the end time as it is.
  void BecomeAvailable() { _state = HolidayOfferState::Available; }
  HolidayOfferTools& Tools() const { return _tools; }

 private:
  // Once its product is bought, wherever that was, a basket that can be had only once is over.
  bool IsOver() const;
  void Set(HolidayOfferState state);
  void OnPurchaseCompleted(const std::string& productId);
  void OnDeferredPurchaseCompleted(const PurchaseDetails& details);

  HolidayOfferTools& _tools;
  IHolidayEventOfferService& _service;
  HolidayOfferConfig _config;
  HolidayOfferState _state = HolidayOfferState::WaitCondition;
  int64_t _endTime = 0;
  bool _isBought = false;
  Subscription _purchases, _deferredPurchases;
};

// Is there from the beginning.
class CommonOfferModel final : public HolidayOfferBase {
 public:
  CommonOfferModel(HolidayOfferTools& tools, IHolidayEventOfferService& service) : HolidayOfferBase(tools, service) {}
  Task<> WaitForConditionAsync(CancellationToken) override {
    BecomeAvailable();
    return CompletedTask();
  }
};

// Comes shortly before the end.
class LastChanceOfferModel : public HolidayOfferBase {
 public:
  LastChanceOfferModel(HolidayOfferTools& tools, IHolidayEventOfferService& service)
      : HolidayOfferBase(tools, service) {}
  Task<> WaitForConditionAsync(CancellationToken token) override;
};

// Comes with the extra day.
class LastChanceExtendedOfferModel final : public LastChanceOfferModel {
 public:
  using LastChanceOfferModel::LastChanceOfferModel;
  Task<> WaitForConditionAsync(CancellationToken) override { return CompletedTask(); }
  void OnTimeExtended() override { BecomeAvailable(); }
};

}  // namespace game
