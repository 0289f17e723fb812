#pragma once

#include <map>
#include <memory>
#include <string>

#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// Knows every profile item that the configuration offers.
class IProfileItemsProvider {
 public:
  using Items = std::map<std::string, std::shared_ptr<ProfileModel>>;

  virtual ~IProfileItemsProvider() = default;
  // By their ids; made at the first call.
  virtual const Items& CacheItems() = 0;
};

}  // namespace game
