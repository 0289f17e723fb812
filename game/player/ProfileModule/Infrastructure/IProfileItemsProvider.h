#pragma once

#include <vector>

#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// Knows every profile item that the configuration offers.
class IProfileItemsProvider {
 public:
  // In the configuration's order.
  using Items = std::vector<std::shared_ptr<ProfileModel>>;

  virtual ~IProfileItemsProvider() = default;
  // Made at the first call; a configuration that comes later doesn't change them.
  virtual const Items& CacheItems() = 0;
  // Nothing where there is none, or none yet.
  virtual std::shared_ptr<ProfileModel> GetItemById(const std::string& id) const = 0;
  virtual Items GetItemsByType(ProfileSourceType sourceType) = 0;
};

}  // namespace game
