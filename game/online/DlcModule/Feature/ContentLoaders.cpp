#include "game/online/DlcModule/Feature/ContentLoaders.h"

#include "engine/scene/Rect.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

using engine::Sprite;

Task<Asset<Sprite>> SpritesContentLoader::LoadSprite(std::string assetKey, CancellationToken token) {
  if (const auto* const loaded = Find(_loadedSprites, assetKey)) co_return *loaded;
  const Asset<Sprite> sprite = co_await LoadAsset<Sprite>(assetKey, token);
  if (!token.stop_requested()) _loadedSprites[assetKey] = sprite;
  co_return sprite;
}

Task<std::pair<engine::Handle<ISpritesContentLoader::Sprites>, ISpritesContentLoader::Sprites>>
SpritesContentLoader::LoadSpritesAsync(std::vector<std::string> assetKeys, CancellationToken token) {
  auto loaded = co_await LoadAssetsAsync<Sprite>(assetKeys, token);
  for (size_t i = 0; i < std::min(assetKeys.size(), loaded.second.size()); ++i)
    if (loaded.second[i]) _loadedSprites[assetKeys[i]] = loaded.second[i];
  co_return loaded;
}

void SpritesContentLoader::Unload(const std::string& assetKey) {
  if (const auto loaded = _loadedSprites.extract(assetKey)) engine::Bundles::Release(loaded.mapped());
}

void SpritesContentLoader::UnloadAll() {
  while (!_loadedSprites.empty()) Unload(std::string(_loadedSprites.begin()->first));
}

Task<Asset<SceneObject>> GameObjectsContentLoader::LoadGameObject(std::string key, CancellationToken token) {
  const Asset<SceneObject> prefab = co_await LoadAsset<SceneObject>(key, token);
  if (!token.stop_requested()) _loadedPrefabs[key] = prefab;
  co_return prefab;
}

Task<Ref<SceneObject>> GameObjectsContentLoader::InstantiateGameObject(std::string key, Ref<SceneObject> parent,
                                                                       std::optional<engine::Vector2> position,
                                                                       CancellationToken token) {
  try {
    const auto handle = engine::Bundles::Instantiate(_container, key);
    auto waiting = handle.Wait(token);
    co_await engine::Quiet(std::move(waiting));
    if (token.stop_requested()) {
      engine::Bundles::Release(handle);
      co_return nullptr;
    }
    const Ref<SceneObject> instance = handle.Result();
    if (position) instance->GetRect().SetWorldPosition(*position);
    instance->SetParent(parent);
    _instantiatedPrefabs[key] = instance;
    GetAssetInfo(key).Forget();
    co_return instance;
  } catch (const std::exception& exception) {
    Log::Error("[Addressables]  Error happened on attempt to instantiate {} asset. ErrorInfo: {}", key,
               exception.what());
  }
  co_return nullptr;
}

void GameObjectsContentLoader::Unload(const std::string& assetKey) {
  if (const auto loaded = _loadedPrefabs.extract(assetKey)) engine::Bundles::Release(loaded.mapped());
  if (const auto instance = _instantiatedPrefabs.extract(assetKey)) engine::Bundles::ReleaseInstance(instance.mapped());
}

void GameObjectsContentLoader::UnloadAll() {
  while (!_loadedPrefabs.empty()) Unload(std::string(_loadedPrefabs.begin()->first));
  while (!_instantiatedPrefabs.empty()) Unload(std::string(_instantiatedPrefabs.begin()->first));
  InvokeAssetLoadingProgress(0);
}

}  // namespace game
