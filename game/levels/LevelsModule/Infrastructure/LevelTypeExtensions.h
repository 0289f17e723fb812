/*
 * Picks the music context for a level type with a single switch.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/MusicContext.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// The music that goes with a type of level.
inline MusicContext ToMusicContext(LevelType levelType) {
  switch (levelType) {
    case LevelType::Hard:
      return MusicContext::HardLevel;
    case LevelType::Star:
      return MusicContext::StarLevel;
    case LevelType::DailyChallenge:
      return MusicContext::DailyChallengeLevel;
    case LevelType::StoryEvent:
      return MusicContext::StoryEventLevel;
    case LevelType::HolidayStoryEvent:
      return MusicContext::HolidayStoryEventLevel;
    // Basic lands here, and so does a type added to the enum without its own case: it gets the
    // basic music and no error.
    default:
      return MusicContext::BasicLevel;
  }
}

}  // namespace game
