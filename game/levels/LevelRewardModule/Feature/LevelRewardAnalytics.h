#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/levels/LevelRewardModule/Infrastructure/ILevelRewardService.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"

namespace game {

// Tells of the gifts that levels bring.
class LevelRewardAnalytics {
 public:
  LevelRewardAnalytics(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics,
                       IGiftActivityAnalytics& giftActivityAnalytics)
      : _analytics(analytics),
        _activeLevelAnalytics(activeLevelAnalytics),
        _giftActivityAnalytics(giftActivityAnalytics) {}

  void SendGiftReceivedEvent(LevelRewardPlacement placement) {
    const bool isInLobby = placement == LevelRewardPlacement::Lobby;
    AnalyticsParameters parameters = {{"placement", isInLobby ? "lobby" : "after level"}};
    _activeLevelAnalytics.AddActiveLevelParameters(parameters);
    _analytics.SendEvent("gift received", parameters);
    _giftActivityAnalytics.SendGiftClaimedEvent(isInLobby ? GiftPlacement::Lobby : GiftPlacement::AfterLevel);
  }

 private:
  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
  IGiftActivityAnalytics& _giftActivityAnalytics;
};

}  // namespace game
