#include "game/levels/BoostSystemModule/Infrastructure/IBoosterViewCreator.h"

namespace game {

Task<Ref<BaseBoosterView>> BaseBoosterViewFactory::CreateBoosterViewAsync(Ref<SceneObject> parent,
                                                                          CancellationToken token) {
  const Asset<BaseBoosterView> prefab = co_await _resourcesLoader.LoadBoosterAssetAsync(AssetPath(), token);
  engine::ThrowIfCancelled(token);
  if (!prefab) throw engine::ContentException("Booster asset with path " + AssetPath() + " not found.");
  if (!parent) throw engine::OperationCanceledException();
  const Ref<BaseBoosterView> view = _gameObjectFactory.CreateFromComponentOnPrefab(*prefab);
  view->Owner().SetParent(parent, false);
  co_return view;
}

}  // namespace game
