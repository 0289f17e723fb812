#pragma once

#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"

namespace game {

struct HolidayEventOfferModel : OfferModel {
  void ResetLastOfferShownDate() { lastOfferShownDate = 0; }

  int64_t lastOfferShownDate = 0;                      // Unix seconds; 0 for a new basket
  std::vector<std::shared_ptr<IHolidayOffer>> offers;  // as they are configured
};

}  // namespace game
