#pragma once

#include "engine/core/Event.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// Starts the offers that the configuration opens, and knows their states.
class IOfferManager {
 public:
  virtual ~IOfferManager() = default;
  // Name and new state, once an offer has started.
  Event<const std::string&, OfferState> OfferStateChanged;

  virtual void Initialize() = 0;
  virtual OfferState GetOfferState(const std::string& offerName) = 0;
};

}  // namespace game
