#pragma once

#include "engine/templates/Template.h"
#include "game/base/Core/Infrastructure/IView.h"

namespace game {

// Makes live objects of templates, with their services. An object outlives its scene unless `dontDestroy` is false.
class IGameObjectFactory {
 public:
  virtual ~IGameObjectFactory() = default;

  template <class T>
  engine::Ref<T> CreateFromComponentOnPrefab(const T& componentOnPrefab, bool dontDestroy = true) {
    return Create(componentOnPrefab.Owner(), dontDestroy)->template Get<T>();
  }
  template <class TView, class TViewEntity>
  engine::Ref<TView> CreateFromView(const TView& view, TViewEntity viewEntity, bool dontDestroy = true) {
    const engine::Ref<TView> created = CreateFromComponentOnPrefab(view, dontDestroy);
    created->SetViewEntity(std::move(viewEntity));
    return created;
  }
  engine::Ref<engine::SceneObject> CreateFromPrefab(const engine::SceneObject& prefab) { return Create(prefab, true); }

 protected:
  virtual engine::Ref<engine::SceneObject> Create(const engine::SceneObject& prefab, bool dontDestroy) = 0;
};

}  // namespace game
