#pragma once

namespace game {

struct SoundOptions {
  float volume = 1;
  int simultaneousPlayingLimit = 0;  // how often one clip may play at a time; 0 is no limit
};

}  // namespace game
