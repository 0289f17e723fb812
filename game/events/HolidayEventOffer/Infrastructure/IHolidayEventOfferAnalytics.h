/*
 * Lets the code around the baskets report that one was shown, with the reason, and whether the
 * player accepted or declined it.
 */
#pragma once

#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"

namespace game {

enum class OfferAction { Accept = 0, Decline = 1 };

class IHolidayEventOfferAnalytics {
 public:
  virtual ~IHolidayEventOfferAnalytics() = default;
  virtual void SendOfferShown(const IHolidayOffer& offer, OpenOfferReason reason) = 0;
  virtual void SendOfferAction(const IHolidayOffer& offer, OfferAction action) = 0;
};

}  // namespace game
