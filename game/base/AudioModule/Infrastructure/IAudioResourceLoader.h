#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/templates/Asset.h"

namespace game {

// Loads clips by their key and keeps them.
class IAudioResourceLoader {
 public:
  virtual ~IAudioResourceLoader() = default;
  // Nothing, and an error in the log, where there is no such clip.
  virtual Asset<engine::AudioClip> LoadAudioClip(const std::string& path) = 0;
  virtual void ReleaseAllLoadedAssets() = 0;
};

}  // namespace game
