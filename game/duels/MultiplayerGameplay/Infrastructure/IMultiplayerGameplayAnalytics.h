#pragma once

#include <string>

#include "game/duels/MultiplayerGameplay/Infrastructure/MatchResultState.h"

namespace game {

struct MultiplayerLevelModel;

// What the player did while choosing boosters.
enum class BoosterAnalyticsUserActionType { Reroll, ChooseBooster, RevertBooster, Home, Play };

// Tells analytics of duels. Which booster it is, the first or the second, is that of the moment of the call.
class IMultiplayerGameplayAnalytics {
 public:
  virtual ~IMultiplayerGameplayAnalytics() = default;
  virtual void SendLevelStartEvent(const MultiplayerLevelModel& level, const BaseProfileModel& mainPlayerProfile) = 0;
  virtual void SendLevelOverEvent(const MultiplayerLevelModel& level, const BaseProfileModel& mainPlayerProfile,
                                  const BaseProfileModel& opponentProfile, MultiplayerLevelOverReason reason) = 0;
  virtual void SendBasicGameplayTutorialCompletedEvent() = 0;
  virtual void SendSelectionBoosterActionEvent(BoosterAnalyticsUserActionType actionType, bool isFirstBooster) = 0;
  virtual void SendBoosterTypeSelectedEvent(const std::string& boosterType, bool isFirstBooster) = 0;
  virtual void SendBoosterTypeRevertedEvent(const std::string& boosterType, bool isFirstBooster) = 0;
};

}  // namespace game
