#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// The tournament as an offer of the lobby.
class ITournamentOfferService : public IOfferService {
 public:
  // The journey level that opens it.
  virtual int AvailableFromLevel() const = 0;
};

// What the backend says of tournaments.
class ITournamentSettingsProvider {
 public:
  virtual ~ITournamentSettingsProvider() = default;
  // After a win of these types of level the leaderboard stays closed.
  virtual const std::vector<std::string>& WinRewardPopupLevelTypeExclusions() const = 0;
};

}  // namespace game
