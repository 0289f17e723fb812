#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/templates/Assets.h"

namespace game {

// The sounds of an asset group by their names, in the asset that each group with sounds has under `kAudioConfig`: a
// file in "settings" such as {"audioItems": [{"name": "GameplayMusic", "clip": "events/spring/play"}]}.
class RemoteAudioConfig {
 public:
  using Clip = Asset<engine::AudioClip>;

  static std::shared_ptr<const RemoteAudioConfig> Load(const std::string& key);

  // Nothing, and a warning in the log, where there is no clip of this name.
  Clip GetAudioClip(const std::string& audioName) const;

 private:
  std::map<std::string, Clip> _clips;
};

inline constexpr char kAudioConfig[] = "AudioConfig";

}  // namespace game
