#pragma once

#include "engine/data/Log.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Shows an interstitial on the player's way, where one is due, and ends when the way is free again. One that fails
// counts as not shown.
inline engine::Task<> TakeInterstitialBreak(IGameplayAdManager& gameplayAdManager, AdPlacementTrigger trigger,
                                            engine::CancellationToken token) {
  try {
    co_await gameplayAdManager.TryShowInterstitialAdAsync(trigger, token);
  } catch (const engine::OperationCanceledException&) {  // either the way itself, which ends below, or only the ad
  } catch (const std::exception& exception) {
    engine::Log::Exception(exception);
  }
  engine::ThrowIfCancelled(token);
}

}  // namespace game
