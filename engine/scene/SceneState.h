#pragma once

#include "engine/scene/SceneTree.h"

namespace engine {

// What the parts of the scene share. Pointers stand here for what is alive, or was until the end of the frame.
struct SceneTree::State {
  std::vector<std::shared_ptr<SceneObject>> roots;
  std::vector<Component*> toStart;
  std::vector<Component*> updating;
  std::vector<Component*> lateUpdating;
  std::vector<Component*> layingOut;
  std::vector<Rect*> moved;  // since the last layout
  std::vector<std::shared_ptr<const Mortal>> buried;
  std::string scene;
  bool needsLayout = true;
  bool needsDrawing = true;
};

}  // namespace engine
