#include "game/online/RemoteResourcesModule/Infrastructure/RemoteAudioConfig.h"

#include "game/base/Core/Infrastructure/Settings.h"

namespace game {
namespace {

struct AudioItem {
  std::string name, clip;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("name", name)("clip", clip);
  }
};

struct AudioItems {
  std::vector<AudioItem> audioItems;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("audioItems", audioItems);
  }
};

}  // namespace

std::shared_ptr<const RemoteAudioConfig> RemoteAudioConfig::Load(const std::string& key) {
  auto config = std::make_shared<RemoteAudioConfig>();
  for (const AudioItem& item : LoadSettings<AudioItems>(key).audioItems)
    config->_clips[item.name] = engine::Assets::Load<engine::AudioClip>(item.clip);
  return config;
}

RemoteAudioConfig::Clip RemoteAudioConfig::GetAudioClip(const std::string& audioName) const {
  const auto clip = _clips.find(audioName);
  if (clip != _clips.end()) return clip->second;
  Log::Warning("Audio clip '{}' not found in RemoteAudioConfig.", audioName);
  return {};
}

}  // namespace game
