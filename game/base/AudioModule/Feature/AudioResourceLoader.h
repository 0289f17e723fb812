/*
 * Declares a clip loader with a cache by path, which grows until ReleaseAllLoadedAssets empties
 * it.
 */
#pragma once

#include <map>

#include "game/base/AudioModule/Infrastructure/IAudioResourceLoader.h"

namespace game {

class AudioResourceLoader final : public IAudioResourceLoader {
 public:
  Asset<engine::AudioClip> LoadAudioClip(const std::string& path) override;
  // The next request for a path loads it anew.
  void ReleaseAllLoadedAssets() override { _loadedAudioClips.clear(); }

 private:
  std::map<std::string, Asset<engine::AudioClip>> _loadedAudioClips;
};

}  // namespace game
