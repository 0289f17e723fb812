#pragma once

#include <string>

#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"

namespace engine {

class Container;

// The scene that is on the screen, one at a time.
class Scenes {
 public:
  // Replaces everything that is not kept by the scene of this name, whose components get their services from
  // `container`.
  static void Load(const std::string& name, Container& container);
  // The same in a later frame.
  static Task<> LoadAsync(std::string name, Container& container, CancellationToken token = {});
  // The name of the scene that was loaded last.
  static const std::string& Current();

  // Where objects stand that outlast the scenes and have no other place.
  static SceneObject& Lasting();
  // All objects without a parent.
  static std::vector<Ref<SceneObject>> Roots();
};

}  // namespace engine
