#pragma once

#include "engine/templates/Template.h"
#include "game/base/NavigationModule/Infrastructure/NavigationOptions.h"

namespace game {

// Makes the views of popups, above all others on their layer. They outlive scene changes; their presenters destroy
// them.
class IPopupsViewsSpawner {
 public:
  virtual ~IPopupsViewsSpawner() = default;

  // Of a template, by its key or at hand. A template without such a view is an error.
  template <class T>
  engine::Task<engine::Ref<T>> InstantiatePopupAtTop(std::string popupPrefabPath, PopupLayer popupLayer,
                                                     engine::CancellationToken token = {}) {
    const engine::Asset<engine::SceneObject> prefab = co_await LoadPrefab(popupPrefabPath, token);
    co_return InstantiatePopupAtTop<T>(prefab, popupLayer);
  }
  template <class T>
  engine::Ref<T> InstantiatePopupAtTop(const engine::Asset<engine::SceneObject>& popupPrefab, PopupLayer popupLayer) {
    if (!popupPrefab || !popupPrefab->Get<T>())
      throw engine::ContentException("No " + engine::detail::NameOf(typeid(T)) + " in " + popupPrefab.Key());
    return Spawn(*popupPrefab, popupLayer)->template Get<T>();
  }

 protected:
  virtual engine::Task<engine::Asset<engine::SceneObject>> LoadPrefab(std::string path,
                                                                      engine::CancellationToken token) = 0;
  virtual engine::Ref<engine::SceneObject> Spawn(const engine::SceneObject& prefab, PopupLayer popupLayer) = 0;
};

}  // namespace game
