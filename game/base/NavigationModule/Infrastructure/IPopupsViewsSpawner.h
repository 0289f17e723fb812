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
  Task<Ref<T>> InstantiatePopupAtTop(std::string popupPrefabPath, PopupLayer popupLayer, CancellationToken token = {}) {
    const Asset<SceneObject> prefab = co_await LoadPrefab(popupPrefabPath, token);
    co_return InstantiatePopupAtTop<T>(prefab, popupLayer);
  }
  template <class T>
  Ref<T> InstantiatePopupAtTop(const Asset<SceneObject>& popupPrefab, PopupLayer popupLayer) {
    if (!popupPrefab || !popupPrefab->Get<T>())
      throw engine::ContentException("No " + engine::detail::NameOf(typeid(T)) + " in " + popupPrefab.Key());
    return Spawn(*popupPrefab, popupLayer)->template Get<T>();
  }

 protected:
  virtual Task<Asset<SceneObject>> LoadPrefab(std::string path, CancellationToken token) = 0;
  virtual Ref<SceneObject> Spawn(const SceneObject& prefab, PopupLayer popupLayer) = 0;
};

}  // namespace game
