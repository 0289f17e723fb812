#pragma once

#include "engine/scene/SceneObject.h"
#include "game/lobby/Lobby/Infrastructure/GameModeType.h"

// The steps of what the lobby does after a game, or by itself. Queues put them in order; presenters that don't know
// each other react to them, see ILobbyActionService. Stones are named by their index on the road.
namespace game {

// On the road:
struct UpdateLevelItemAction {
  int levelIndex;
  bool isCurrentLevel;
};
struct SwitchLevelItemAction {
  int currentLevelIndex;
  int nextLevelIndex;
};
struct SkipLevelItemAction {
  int levelIndex;
};
struct ShowStarLevelOfferAction {
  int levelIndex;
};
struct CompleteAllLevelItemsAction {};
struct UpdateJourneyNotificatorAction {};

// Rewards that wait:
struct CheckPendingLevelRewardAction {};
struct CheckPendingProfileRewardAction {};
struct CheckHolidayPendingRewardAction {};
struct CheckGainedHolidayItemsAction {
  LevelType completeLevelType;
};

// The character:
struct CharacterJumpToNextLevelAction {
  Ref<SceneObject> nextLevelContainer;
  GameModeType completeLevelGameMode;
};
struct CharacterSkipLevelJumpAction {
  Ref<SceneObject> nextLevelContainer;
};
struct CharacterIdleAction {};
struct CharacterIdleJumpAction {};
struct CharacterEarnedXpAction {};
struct CharacterLostXpAction {};

// The duel button:
struct DuelWinScoreAdjustmentAction {};
struct DuelFailScoreAdjustmentAction {};

// Tutorials, where they are due:
struct TryShowPlayButtonTutorialAction {};
struct TryShowProfileTutorialAction {};
struct TryShowMultiplayerWelcomeTutorialAction {};
struct TryShowDailyMissionOfferAction {};
struct TryShowDailyChallengeOfferAction {};
struct TryShowStoryEventOfferAction {};
struct TryShowHolidayStoryEventOfferAction {};
struct TryShowTournamentWelcomeTutorialAction {};
struct TryShowTournamentFirstEntryTutorialAction {};

// Events, where something begins or ends:
struct TryStartStoryEventOfferAction {};
struct TryEndStoryEventOfferAction {};
struct TryStartHolidayStoryEventOfferAction {};
struct TryEndHolidayStoryEventOfferAction {};
struct TryOpenHolidayEventOfferAction {};
struct TryStartWelcomeTournamentOfferTutorialAction {};
struct TryStartFirstEntryTournamentOfferTutorialAction {};
struct TryEndTournamentOfferAction {};

}  // namespace game
