#pragma once

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

// Everything that the game explains to a new player.
enum class TutorialType {
  BasicGameplay,
  HardLevel,
  OpenLetterBooster,
  Mistakes,
  LevelTopicHint,
  OpenStore,
  ContentOverflow,
  ResultNextButton,
  StarLevel,
  SingleLocker,
  DoubleLocker,
  DailyChallengeGameplay,
  DailyChallengeFirstLevelComplete,
  Picture,
  CornerPaper,
  Countdown,
  Scratch,
  AutoPlayTapButton,
  AutoPlayTapButtonTimeout,
  DailyMissionOffer,
  DailyChallengeOfferLobby,
  DailyChallengeOfferCalendar,
  StoryEventOfferLobby,
  StoryEventAlbum,
  Profile,
  HolidayStoryEventOfferLobby,
  HolidayStoryEventAlbum,
  HolidayStoryEventChapter,
  MultiplayerTapButton,
  BoosterSelection,
  LookingOpponent,
  BasicMultiplayerGameplay,
  MultiplayerGameplayResultType,
  WelcomeToTournament,
  TournamentFirstEntry,
  TournamentBaseRules,
};

// The names by which the player's record knows them.
inline TutorialType ToTutorialType(std::string_view text) { return FromName<TutorialType>(text); }

// How analytics calls a tutorial; several may share one name.
std::string ToTutorialString(TutorialType tutorialType);

}  // namespace game
