#pragma once

#include "game/UserProfile/Infrastructure/GenericData.h"

namespace game {

// All that is kept of the player, as records: each is read as a copy and set back whole.
class IUserProfile {
 public:
  virtual ~IUserProfile() = default;
  // True once the records are loaded; before that they can't be read.
  virtual bool Inited() const = 0;
  // Whether this start's login made the account.
  virtual bool IsUserNewlyCreated() const = 0;
  virtual game::GenericData GenericData() const = 0;
  virtual void SetGenericData(game::GenericData data) = 0;
};

}  // namespace game
