#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

class IMultiplayerFeatureStatus {
 public:
  virtual ~IMultiplayerFeatureStatus() = default;
  // Whether there are duels in the player's language.
  virtual bool IsFeatureEnabled() const = 0;
  // The journey level that opens them.
  virtual int FeatureLevel() const = 0;
};

class IMultiplayerLevelProgressManager {
 public:
  virtual ~IMultiplayerLevelProgressManager() = default;
  virtual int AmountOfStartingDuels() const = 0;
};

// What players get for their first visit to the duels.
struct WelcomeGiftPopupOptions {
  int xpAmount = 0;
  int boosterOpenLetterAmount = 0;
};
inline constexpr RouteParameter<WelcomeGiftPopupOptions> kWelcomeGiftPopupOptions{"WelcomeGiftPopupOptions"};

}  // namespace game
