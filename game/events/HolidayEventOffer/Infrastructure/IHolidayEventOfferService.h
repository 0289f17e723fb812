#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

// The baskets: what the store sells while a holiday runs, one after another.
namespace game {

enum class HolidayOfferState {
  WaitCondition = 0,
  Available = 1,
  Active = 2,   // until its end time
  Finished = 3  // for this event
};

enum class OpenOfferReason { Click = 0, Auto = 1 };

struct HolidayOfferConfig {
  std::string id;
  std::string analyticId;
  std::string bundleKey;   // the product of the store
  std::string offerType;   // "Common", "LastChance" or "LastChanceExtended"
  std::string widgetName;  // an asset of the event's group
  std::string popupName;   // another; says which popup opens, too
  bool oneTimePurchase = false;
  int discount = 0;
  int priority = 0;               // the highest comes first
  int duration = 0;               // seconds
  int displayCooldown = 0;        // seconds between two times that its popup opens by itself
  int secondsBeforeEventEnd = 0;  // when a last chance begins

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("analyticId", analyticId)("bundleKey", bundleKey)("offerType", offerType);
    fields("widgetName", widgetName)("popupName", popupName)("oneTimePurchase", oneTimePurchase);
    fields("discount", discount)("priority", priority)("duration", duration)("displayCooldown", displayCooldown);
    fields("secondsBeforeEventEnd", secondsBeforeEventEnd);
  }
};

// One basket.
class IHolidayOffer {
 public:
  virtual ~IHolidayOffer() = default;
  virtual const HolidayOfferConfig& Config() const = 0;
  virtual HolidayOfferState State() const = 0;
  // Unix seconds; 0 while it doesn't run.
  virtual int64_t EndTime() const = 0;

  virtual void Initialize(HolidayOfferConfig config, HolidayOfferState state, int64_t endTime) = 0;
  virtual void Activate() = 0;
  virtual void Deactivate() = 0;
  // Ends when the offer does.
  virtual Task<> ExecuteAsync(CancellationToken token) = 0;
  // Ends when it is available.
  virtual Task<> WaitForConditionAsync(CancellationToken token) = 0;
  virtual Task<bool> TryBuyOfferAsync(CancellationToken token) = 0;
  virtual void OnTimeExtended() = 0;
  // Back to the start, for the next event.
  virtual void Reset() = 0;
};

inline constexpr RouteParameter<std::shared_ptr<IHolidayOffer>> kHolidayOfferParameter{"HolidayOffer"};
inline constexpr RouteParameter<OpenOfferReason> kOpenOfferReasonParameter{"Reason"};

class IHolidayEventOfferService : public IOfferService {
 public:
  // That of the event; empty without one.
  virtual std::string RemoteResourcesGroupId() const = 0;
  virtual int64_t LastOfferShownDate() const = 0;  // Unix seconds, 0 before the first time
  virtual int64_t OfferDisplayCooldown() const = 0;
  // The basket to show, or nothing.
  virtual ReactiveProperty<std::shared_ptr<IHolidayOffer>>& CurrentOffer() = 0;
  // Ends when its popup has closed, at once where there is nothing to offer.
  virtual Task<> TryOpenOffer(OpenOfferReason reason, CancellationToken token) = 0;
  virtual Task<bool> TryBuyOfferAsync(std::shared_ptr<IHolidayOffer> offer, CancellationToken token) = 0;
  // When an offer ends that begins now.
  virtual int64_t GetEndTime(const IHolidayOffer& offer) const = 0;
};

}  // namespace game
