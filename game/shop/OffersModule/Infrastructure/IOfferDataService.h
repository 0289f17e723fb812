#pragma once

#include "content/OffersItem.pb.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// Makes an offer's model of the configuration and of what the player's profile keeps, and saves it there.
class IOfferDataService {
 public:
  virtual ~IOfferDataService() = default;
  virtual const std::string& OfferName() const = 0;
  virtual std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem& offersItem) = 0;
  virtual void SaveOfferModel(const OfferModel& model) = 0;
};

}  // namespace game
