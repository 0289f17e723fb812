#pragma once

namespace game {

// Switches by which experiments turn tutorials on for some players.

class ITutorialProfileEnableBehavior {
 public:
  virtual ~ITutorialProfileEnableBehavior() = default;
  virtual bool IsTutorialEnabled() const = 0;
};

class ITutorialShopEnterBehavior {
 public:
  virtual ~ITutorialShopEnterBehavior() = default;
  virtual bool IsTutorialShopEnterEnabled() const = 0;
};

class ITutorialStartLevelBehavior {
 public:
  virtual ~ITutorialStartLevelBehavior() = default;
  virtual bool IsActive() const = 0;
};

}  // namespace game
