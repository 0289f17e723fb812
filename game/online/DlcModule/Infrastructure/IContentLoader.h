#pragma once

#include "engine/bundles/Bundles.h"

namespace game {

// Where downloadable content comes from, and how much of it is not on the device yet.
struct AssetInfo {
  std::string assetKey;
  std::string loadPath;      // empty where the content is unknown
  std::string bundleStatus;  // "REMOTE", or "CACHED" when nothing is left to download
  double bundleSizeInMegabytes = 0;

  std::string BundleSizeInMegabytesString() const { return fmt::format("{} MB", bundleSizeInMegabytes); }
};

// Loads downloadable content by its address, for which an engine::AssetRef serves too, and keeps it until it is
// unloaded. Everybody who asks the container for a loader gets their own. What is cancelled or fails comes as nothing.
class IContentLoader {
 public:
  virtual ~IContentLoader() = default;
  Event<float> OnAssetLoadingProgress;                 // from 0 to 1, about ten times for each asset
  Event<int64_t, int64_t> OnAssetLoadingSizeProgress;  // the bytes so far, and all
  void InvokeAssetLoadingProgress(float value) { OnAssetLoadingProgress.Raise(value); }

  virtual Task<AssetInfo> GetAssetInfo(std::string assetKey) = 0;
  virtual void Unload(const std::string& assetKey) = 0;
  virtual void UnloadAll() = 0;
};

class ISpritesContentLoader : public IContentLoader {
 public:
  using Sprites = std::vector<Asset<engine::Sprite>>;

  virtual Task<Asset<engine::Sprite>> LoadSprite(std::string assetKey, CancellationToken token = {}) = 0;
  // All that the addresses or labels mean. The caller owns the handle, and releases it.
  virtual Task<std::pair<engine::Handle<Sprites>, Sprites>> LoadSpritesAsync(std::vector<std::string> assetKeys,
                                                                             CancellationToken token = {}) = 0;
};

class IGameObjectsContentLoader : public IContentLoader {
 public:
  virtual Task<Asset<SceneObject>> LoadGameObject(std::string key, CancellationToken token = {}) = 0;
  // A copy below the parent, which stays where it stands on the screen: at the position, if there is one. Unloading a
  // key ends the last copy of it.
  virtual Task<Ref<SceneObject>> InstantiateGameObject(std::string key, Ref<SceneObject> parent,
                                                       std::optional<engine::Vector2> position = {},
                                                       CancellationToken token = {}) = 0;
};

}  // namespace game
