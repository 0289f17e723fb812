#include "game/levels/BoostSystemModule/Infrastructure/IBoosterViewCreator.h"

namespace game {

engine::Task<engine::Ref<BaseBoosterView>> BaseBoosterViewFactory::CreateBoosterViewAsync(
    engine::Ref<engine::SceneObject> parent, engine::CancellationToken token) {
  const engine::Asset<BaseBoosterView> prefab = co_await _resourcesLoader.LoadBoosterAssetAsync(AssetPath(), token);
  engine::ThrowIfCancelled(token);
  if (!prefab) throw engine::ContentException("Booster asset with path " + AssetPath() + " not found.");
  if (!parent) throw engine::OperationCanceledException();
  const engine::Ref<BaseBoosterView> view = _gameObjectFactory.CreateFromComponentOnPrefab(*prefab);
  view->Owner().SetParent(parent, false);
  co_return view;
}

}  // namespace game
