#pragma once

#include <string>

namespace game {

// The part of the game whose music plays.
enum class MusicContext {
  None = 0,
  Lobby = 1,
  BasicLevel = 2,
  HardLevel = 3,
  StarLevel = 4,
  DailyChallengeLevel = 5,
  Multiplayer = 6,
  StoryEventLevel = 7,
  StoryEventAlbumPopup = 8,
  HolidayStoryEventLevel = 9,
  HolidayStoryEventAlbumPopup = 10,
};

// Names the downloaded asset group that holds the music of one context.
class IMusicContextRemoteGroupProvider {
 public:
  virtual ~IMusicContextRemoteGroupProvider() = default;
  virtual game::MusicContext MusicContext() const = 0;
  // Empty when there is none at present.
  virtual std::string GetGroupName() const = 0;
};

}  // namespace game
