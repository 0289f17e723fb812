#pragma once

#include "engine/scene/SceneObject.h"

namespace game {

class ISceneHelper {
 public:
  virtual ~ISceneHelper() = default;
  // The object for what is made for the present scene; it ends with the scene.
  virtual SceneObject& Root() = 0;
};

}  // namespace game
