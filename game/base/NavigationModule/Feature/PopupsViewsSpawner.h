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
  engine::Task<engine::Asset<engine::SceneObject>> LoadPrefab(std::string path,
                                                              engine::CancellationToken token) override {
    return LoadAssetAsync<engine::SceneObject>(std::move(path), std::move(token));
  }
  engine::Ref<engine::SceneObject> Spawn(const engine::SceneObject& prefab, PopupLayer popupLayer) override;

 private:
  void SpawnRoot();

  engine::Container& _container;
  std::map<PopupLayer, engine::Ref<engine::SceneObject>> _popupsRoot;
};

}  // namespace game
