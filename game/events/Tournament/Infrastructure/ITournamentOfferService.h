#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// The tournament as an offer of the lobby.
class ITournamentOfferService : public IOfferService {
 public:
  // The journey level that opens it.
  virtual int AvailableFromLevel() const = 0;
};

}  // namespace game
