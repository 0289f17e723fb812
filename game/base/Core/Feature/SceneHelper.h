#pragma once

#include "game/base/Core/Infrastructure/ISceneHelper.h"

namespace game {

class SceneHelper final : public ISceneHelper {
 public:
  engine::SceneObject& Root() override {
    if (!_root) _root = engine::SceneObject::Create("SceneRoot");
    return *_root;
  }

 private:
  engine::Ref<engine::SceneObject> _root;
};

}  // namespace game
