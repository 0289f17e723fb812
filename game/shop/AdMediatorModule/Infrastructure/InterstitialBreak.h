#pragma once

#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Ends with the interstitial, if one is due. What its asking throws at once fails the task, as any other failure.
inline Task<> ShowInterstitial(IGameplayAdManager& gameplayAdManager, AdPlacementTrigger trigger,
                               CancellationToken token) {
  co_await gameplayAdManager.TryShowInterstitialAdAsync(trigger, token);
}

// Shows an interstitial on the player's way, where one is due, and ends when the way is free again. One that fails
// counts as not shown.
inline Task<> TakeInterstitialBreak(IGameplayAdManager& gameplayAdManager, AdPlacementTrigger trigger,
                                    CancellationToken token) {
  co_await Attempt(ShowInterstitial(gameplayAdManager, trigger, token), token);
}

}  // namespace game
