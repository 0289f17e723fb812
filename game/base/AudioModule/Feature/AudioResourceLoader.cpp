/*
 * Loads audio clips by path and remembers those that were found, so that a repeated sound is
 * loaded once.
 */
#include "game/base/AudioModule/Feature/AudioResourceLoader.h"

#include "engine/data/Log.h"
#include "engine/templates/Assets.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

Asset<engine::AudioClip> AudioResourceLoader::LoadAudioClip(const std::string& path) {
  if (const auto* const loaded = Find(_loadedAudioClips, path)) return *loaded;
  const auto clip = engine::Assets::Load<engine::AudioClip>(path);
  if (clip->IsEmpty()) {
    Log::Error("AudioClip not found at path: {}", path);
    // A failed path isn't remembered, so each further try looks again and logs again.
    return {};
  }
  return _loadedAudioClips[path] = clip;
}

}  // namespace game
