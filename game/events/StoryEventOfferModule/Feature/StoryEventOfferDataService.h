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
};

// Nothing of it is stored.
class StoryEventOfferDataService : public BaseOfferDataService<StoryEventOfferModel> {
 public:
  explicit StoryEventOfferDataService(std::string eventOffer = OfferNames::StoryEventOffer)
      : BaseOfferDataService(std::move(eventOffer)) {}

 protected:
  std::shared_ptr<StoryEventOfferModel> CreateModel(const content::OffersItem& offersItem) override {
    return CreateModelWithMetadata<Metadata>(offersItem, [](StoryEventOfferModel& model, const Metadata* metadata) {
      if (!metadata) return;
      model.extraDayCount = metadata->extraDayCount;
      model.completedPercent = metadata->completedPercent;
      model.timeFromLastSession = metadata->timeFromLastSession;
    });
  }
  void SaveModel(const StoryEventOfferModel&) override {}

 private:
  struct Metadata {
    int extraDayCount = 0;
    int completedPercent = 0;
    int timeFromLastSession = 0;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("extraDayCount", extraDayCount)("completedPercent", completedPercent);
      fields("timeFromLastSession", timeFromLastSession);
    }
  };
};

struct HolidayStoryEventOfferDataService final : StoryEventOfferDataService {
  HolidayStoryEventOfferDataService() : StoryEventOfferDataService(OfferNames::HolidayStoryEventOffer) {}
};

}  // namespace game
