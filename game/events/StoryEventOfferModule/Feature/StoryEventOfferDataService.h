#pragma once

#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

// When the player is offered more time for an event, and how much.
struct StoryEventOfferModel : OfferModel {
  int extraDayCount = 0;
  // Stories only: the least share of their levels won, and the most hours since the last one was played.
  int completedPercent = 0;
  int timeFromLastSession = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("extraDayCount", extraDayCount)("completedPercent", completedPercent);
    fields("timeFromLastSession", timeFromLastSession);
  }
};

struct StoryEventOfferDataService : BaseOfferDataService<StoryEventOfferModel> {
  explicit StoryEventOfferDataService(std::string eventOffer = OfferNames::StoryEventOffer)
      : BaseOfferDataService(std::move(eventOffer)) {}
};

struct HolidayStoryEventOfferDataService final : StoryEventOfferDataService {
  HolidayStoryEventOfferDataService() : StoryEventOfferDataService(OfferNames::HolidayStoryEventOffer) {}
};

}  // namespace game
