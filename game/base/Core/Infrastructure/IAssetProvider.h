#pragma once

#include "engine/templates/Template.h"

namespace game {

// Finds content by its key: templates, as an object or as the component that their root carries, pictures, sounds...
class IAssetProvider {
 public:
  virtual ~IAssetProvider() = default;

  // Nothing, and an error in the log, where there is no such content.
  template <class T>
  Task<Asset<T>> ProvideAsset(std::string assetKey, CancellationToken token = {}) {
    const Load load = [](const std::string& key) -> Content { return engine::Assets::Load<T>(key).Share(); };
    Content content = co_await Provide(assetKey, load, token);
    co_return Asset<T>(assetKey, std::static_pointer_cast<const T>(content));
  }
  // Whether the content is there without a download.
  virtual Task<bool> IsAssetLoaded(std::string assetKey, CancellationToken token = {}) = 0;
  template <class T>
  void ReleaseAsset(const Asset<T>& loadedAsset) {
    Release(loadedAsset.Key(), [](const std::string& key) { engine::Assets::Unload(Asset<T>(key, nullptr)); });
  }

 protected:
  using Content = std::shared_ptr<const void>;
  using Load = std::function<Content(const std::string& key)>;  // throws engine::ContentException
  using Unload = std::function<void(const std::string& key)>;

  virtual Task<Content> Provide(std::string assetKey, Load load, CancellationToken token) = 0;
  virtual void Release(const std::string& assetKey, const Unload& unload) = 0;
};

}  // namespace game
