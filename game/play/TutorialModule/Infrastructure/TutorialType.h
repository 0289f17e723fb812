#pragma once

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

}  // namespace game
