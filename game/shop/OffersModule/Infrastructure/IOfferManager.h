#pragma once

namespace game {

// Keeps all offers of the configuration.
class IOfferManager {
 public:
  virtual ~IOfferManager() = default;
  virtual void Initialize() = 0;
};

}  // namespace game
