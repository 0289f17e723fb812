#pragma once

#include <optional>

#include "engine/core/Event.h"

namespace game {

// Knows whether the player's data may be sold, where the law lets players choose.
class IDoNotSellFlagProvider {
 public:
  virtual ~IDoNotSellFlagProvider() = default;
  Event<bool> OnDoNotSellChanged;
  virtual void Initialize() = 0;
  virtual std::optional<bool> GetDoNotSellFlag() const = 0;
};

}  // namespace game
