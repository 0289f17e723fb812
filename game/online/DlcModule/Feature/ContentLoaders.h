#pragma once

#include "game/online/DlcModule/Feature/BaseContentLoader.h"

namespace game {

class SpritesContentLoader final : public BaseContentLoader<ISpritesContentLoader> {
 public:
  engine::Task<engine::Asset<engine::Sprite>> LoadSprite(std::string assetKey,
                                                         engine::CancellationToken token) override;
  engine::Task<std::pair<engine::Handle<Sprites>, Sprites>> LoadSpritesAsync(std::vector<std::string> assetKeys,
                                                                             engine::CancellationToken token) override;
  void Unload(const std::string& assetKey) override;
  void UnloadAll() override;

 private:
  std::map<std::string, engine::Asset<engine::Sprite>> _loadedSprites;
};

class GameObjectsContentLoader final : public BaseContentLoader<IGameObjectsContentLoader> {
 public:
  explicit GameObjectsContentLoader(engine::Container& container) : _container(container) {}

  engine::Task<engine::Asset<engine::SceneObject>> LoadGameObject(std::string key,
                                                                  engine::CancellationToken token) override;
  engine::Task<engine::Ref<engine::SceneObject>> InstantiateGameObject(std::string key,
                                                                       engine::Ref<engine::SceneObject> parent,
                                                                       std::optional<engine::Vector2> position,
                                                                       engine::CancellationToken token) override;
  void Unload(const std::string& assetKey) override;
  void UnloadAll() override;

 private:
  engine::Container& _container;
  std::map<std::string, engine::Asset<engine::SceneObject>> _loadedPrefabs;
  std::map<std::string, engine::Ref<engine::SceneObject>> _instantiatedPrefabs;
};

}  // namespace game
