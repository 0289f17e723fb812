#pragma once

#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Shows an interstitial on the player's way, where one is due, and ends when the way is free again. One that fails
// counts as not shown.
inline Task<> TakeInterstitialBreak(IGameplayAdManager& gameplayAdManager, AdPlacementTrigger trigger,
                                    CancellationToken token) {
  co_await Attempt(gameplayAdManager.TryShowInterstitialAdAsync(trigger, token), token);
}

}  // namespace game
