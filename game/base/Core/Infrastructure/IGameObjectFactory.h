#pragma once

#include "engine/templates/Template.h"
#include "game/base/Core/Infrastructure/IView.h"

namespace game {

// Makes live objects of templates, with their services. An object outlives its scene unless `dontDestroy` is false.
class IGameObjectFactory {
 public:
  virtual ~IGameObjectFactory() = default;

  template <class T>
  Ref<T> CreateFromComponentOnPrefab(const T& componentOnPrefab, bool dontDestroy = true) {
    return Create(componentOnPrefab.Owner(), dontDestroy)->template Get<T>();
  }
  template <class TView, class TViewEntity>
  Ref<TView> CreateFromView(const TView& view, TViewEntity viewEntity, bool dontDestroy = true) {
    const Ref<TView> created = CreateFromComponentOnPrefab(view, dontDestroy);
    created->SetViewEntity(std::move(viewEntity));
    return created;
  }
  Ref<SceneObject> CreateFromPrefab(const SceneObject& prefab) { return Create(prefab, true); }

 protected:
  virtual Ref<SceneObject> Create(const SceneObject& prefab, bool dontDestroy) = 0;
};

}  // namespace game
