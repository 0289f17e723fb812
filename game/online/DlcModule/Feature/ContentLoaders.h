#pragma once

#include "game/online/DlcModule/Feature/BaseContentLoader.h"

namespace game {

class SpritesContentLoader final : public BaseContentLoader<ISpritesContentLoader> {
 public:
  Task<Asset<engine::Sprite>> LoadSprite(std::string assetKey, CancellationToken token) override;
  Task<std::pair<engine::Handle<Sprites>, Sprites>> LoadSpritesAsync(std::vector<std::string> assetKeys,
                                                                     CancellationToken token) override;
  void Unload(const std::string& assetKey) override;
  void UnloadAll() override;

 private:
  std::map<std::string, Asset<engine::Sprite>> _loadedSprites;
};

class GameObjectsContentLoader final : public BaseContentLoader<IGameObjectsContentLoader> {
 public:
  explicit GameObjectsContentLoader(engine::Container& container) : _container(container) {}

  Task<Asset<SceneObject>> LoadGameObject(std::string key, CancellationToken token) override;
  Task<Ref<SceneObject>> InstantiateGameObject(std::string key, Ref<SceneObject> parent,
                                               std::optional<engine::Vector2> position,
                                               CancellationToken token) override;
  void Unload(const std::string& assetKey) override;
  void UnloadAll() override;

 private:
  engine::Container& _container;
  std::map<std::string, Asset<SceneObject>> _loadedPrefabs;
  std::map<std::string, Ref<SceneObject>> _instantiatedPrefabs;
};

}  // namespace game
