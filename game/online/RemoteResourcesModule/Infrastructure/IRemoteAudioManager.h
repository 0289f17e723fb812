#pragma once

#include "game/base/AudioModule/Infrastructure/AudioSourceWrapper.h"

namespace game {

// Plays the sounds and the music of downloaded asset groups, which must be preloaded.
class IRemoteAudioManager {
 public:
  virtual ~IRemoteAudioManager() = default;
  virtual AudioSourceWrapper PlaySound(const std::string& groupName, const std::string& clipName, float volume) = 0;
  virtual void PlayMusic(const std::string& groupName, const std::string& clipName, float volume,
                         float crossfadeDuration) = 0;
};

}  // namespace game
