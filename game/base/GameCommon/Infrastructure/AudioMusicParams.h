#pragma once

namespace game {

// The keys of all music; the last two name clips of a downloaded asset group.
struct AudioMusicParams {
  static constexpr const char* MainMenu = "Audio/qtv-general_music-lobby";
  static constexpr const char* GamePlayBasic = "Audio/qtv-gameplay_music-basic";
  static constexpr const char* GamePlayHard = "Audio/qtv-gameplay_music-hard";
  static constexpr const char* GamePlayStar = "Audio/qtv-star-level_music";
  static constexpr const char* GamePlayDailyChallenge = "Audio/qtv-daily_music";
  static constexpr const char* GamePlayDuel = "Audio/qtv-multipleer_music";
  static constexpr const char* RemoteGamePlay = "GameplayMusic";
  static constexpr const char* RemoteStoryEventAlbumPopup = "AlbumPopupMusic";
};

}  // namespace game
