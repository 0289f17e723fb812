#pragma once

#include "game/base/Core/Infrastructure/ISceneHelper.h"

namespace game {

class SceneHelper final : public ISceneHelper {
 public:
  SceneObject& Root() override {
    if (!_root) _root = SceneObject::Create("SceneRoot");
    return *_root;
  }

 private:
  Ref<SceneObject> _root;
};

}  // namespace game
