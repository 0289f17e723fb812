#pragma once

namespace game {

// Changes whether the player's data may be sold; see IDoNotSellFlagProvider.
class IDoNotSellFlagModifier {
 public:
  virtual ~IDoNotSellFlagModifier() = default;
  // Whether the choice is the player's: in the USA, unless the device forbids tracking anyway.
  virtual bool CanModify() = 0;
  // Does nothing where the player has no choice, unless it is forced.
  virtual void UpdateDoNotSellFlag(bool doNotSellFlag, bool forceUpdate) = 0;
  // Follows what changed outside the game, such as the device's settings.
  virtual void CheckAndUpdateDoNotSellFlagIfNeeded() = 0;
};

}  // namespace game
