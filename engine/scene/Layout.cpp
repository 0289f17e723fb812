#include "engine/scene/Layout.h"

#include "engine/scene/Group.h"
#include "engine/scene/SceneState.h"

namespace engine {

void Layout::Now() {
  SceneTree::State& tree = SceneTree::Get();
  // Sizes follow from those above and from those below, so it takes as many rounds as there are groups in groups.
  for (int round = 0; tree.needsLayout && round < 16; ++round) {
    tree.needsLayout = false;
    for (size_t i = tree.layingOut.size(); i-- > 0;)
      if (Component* const component = tree.layingOut[i]; component->_isActive)
        detail::CallGuarded([&] { component->OnLayout(); });
    Report();
  }
}

void Layout::Now(const Rect& rect) {
  for (const Ref<Group>& group : rect.Owner().GetAllBelow<Group>()) group->Forget();
  Now();
}

void Layout::Report() {
  for (Rect* const rect : std::exchange(SceneTree::Get().moved, {})) {
    if (!rect->IsAlive()) continue;
    const Vector2 size = rect->Size();
    if (rect->_reportedSize == size) continue;
    rect->_reportedSize = size;
    const auto components = rect->Owner()._components;
    for (const auto& component : components)
      if (component->IsAlive()) detail::CallGuarded([&] { component->OnRectChanged(); });
  }
}

}  // namespace engine
