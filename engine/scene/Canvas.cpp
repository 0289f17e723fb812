/*
 * Passes order and opacity on to the drawing of whole branches of the scene, and asks for a new
 * drawing when a setter changes them.
 */
#include "engine/scene/Canvas.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace engine {

void Canvas::Bind(Fields& fields) { fields("sortingOrder", _sortingOrder); }
void Canvas::OnCreate() {
  GetRect()._isCanvas = true;
  GetRect().Invalidate();
}
void Canvas::SetSortingOrder(int order) {
  _sortingOrder = order;
  Redraw();
}

void DrawLayer::Bind(Fields& fields) { fields("sortingOrder", _sortingOrder); }
void DrawLayer::SetSortingOrder(int order) {
  _sortingOrder = order;
  Redraw();
}

void CanvasGroup::Bind(Fields& fields) { fields("alpha", _alpha)("interactable", _interactable); }
void CanvasGroup::SetAlpha(float alpha) {
  if (_alpha == alpha) return;
  _alpha = alpha;
  Redraw();
}
// Goes from the object up to the root. One enabled group that is not interactable forbids, even if
// a nearer group allows; a disabled group has no say.
bool CanvasGroup::Allows(const SceneObject& object) {
  for (Ref<SceneObject> at = const_cast<SceneObject&>(object); at; at = at->Parent())
    if (const Ref<CanvasGroup> group = at->Get<CanvasGroup>())
      if (group->Enabled() && !group->_interactable) return false;
  return true;
}

}  // namespace engine
