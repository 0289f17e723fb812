#pragma once

#include "game/base/Core/Infrastructure/AssetLoaderBase.h"
#include "game/base/NavigationModule/Infrastructure/IPopupsViewsSpawner.h"

namespace game {

// Keeps a canvas for each layer, and every template that it has loaded.
class PopupsViewsSpawner final : public AssetLoaderBase, public IPopupsViewsSpawner {
 public:
  PopupsViewsSpawner(IAssetProvider& assetProvider, engine::Container& container)
      : AssetLoaderBase(assetProvider), _container(container) {}

 protected:
  Task<Asset<SceneObject>> LoadPrefab(std::string path, CancellationToken token) override {
    return LoadAssetAsync<SceneObject>(std::move(path), std::move(token));
  }
  Ref<SceneObject> Spawn(const SceneObject& prefab, PopupLayer popupLayer) override;

 private:
  void SpawnRoot();

  engine::Container& _container;
  std::map<PopupLayer, Ref<SceneObject>> _popupsRoot;
};

}  // namespace game
