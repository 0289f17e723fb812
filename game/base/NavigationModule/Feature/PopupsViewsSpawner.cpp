#include "game/base/NavigationModule/Feature/PopupsViewsSpawner.h"

#include "engine/scene/Canvas.h"
#include "engine/scene/Screen.h"

namespace game {

void PopupsViewsSpawner::SpawnRoot() {
  const auto canvas = engine::Assets::Load<engine::Canvas>("PopupsCanvas");
  for (const auto& [layer, name] : {std::pair(PopupLayer::Normal, "Normal"), std::pair(PopupLayer::Top, "Top")}) {
    const Ref<engine::Canvas> root = engine::Instantiate(_container, canvas);
    root->Owner().Keep();
    root->Owner().SetName(std::string("[") + name + "] Popups layer");
    if (layer == PopupLayer::Top) root->Owner().Add<engine::WholeScreen>();  // loading hides all that changes
    root->SetSortingOrder(root->SortingOrder() * static_cast<int>(layer));
    _popupsRoot[layer] = root->Owner();
  }
}

Ref<SceneObject> PopupsViewsSpawner::Spawn(const SceneObject& prefab, PopupLayer popupLayer) {
  if (!_popupsRoot[popupLayer]) SpawnRoot();
  return engine::Instantiate(_container, prefab, _popupsRoot[popupLayer]);
}

}  // namespace game
