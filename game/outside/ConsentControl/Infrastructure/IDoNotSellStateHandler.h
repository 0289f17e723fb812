#pragma once

namespace game {

// Looks at the player's choice about the sale of data again whenever the game comes to the front.
class IDoNotSellStateHandler {
 public:
  virtual ~IDoNotSellStateHandler() = default;
  virtual void Initialize() = 0;
};

}  // namespace game
