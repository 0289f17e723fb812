#pragma once

namespace game {

// The moments at which an interstitial may show.
enum class AdPlacementTrigger {
  LevelComplete,
  LobbyPlayButton,
  PauseToLobby,
  ReviveScreenToLobby,
  PauseRestart,
  ReviveRestart,
  AdBreak,
  CalendarPlayButton,
  DailyChallengeLevelComplete,
  MultiplayerPauseToLobby,
  MultiplayerLevelOver,
  PictureLevelComplete,
  StoryEventPlayButton,
  StoryEventLevelComplete,
  StoryEventOpenChapter,
  HolidayStoryEventPlayButton,
  HolidayStoryEventLevelComplete
};

}  // namespace game
