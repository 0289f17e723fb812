#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

// Says for whom there are duels.
class IMultiplayerFeatureStatus {
 public:
  virtual ~IMultiplayerFeatureStatus() = default;
  // Whether there are duels in the player's language.
  virtual bool IsFeatureEnabled() const = 0;
  // Whether there are duels at all, in any language.
  virtual bool IsFeatureActiveForLevel() const = 0;
  // The journey level that opens them.
  virtual int FeatureLevel() const = 0;
};

// What players get for their first visit to the duels.
struct WelcomeGiftPopupOptions {
  int xpAmount = 0;
  int boosterOpenLetterAmount = 0;
};
inline constexpr RouteParameter<WelcomeGiftPopupOptions> kWelcomeGiftPopupOptions{"WelcomeGiftPopupOptions"};

}  // namespace game
