#include "engine/scene/Screen.h"

#include "engine/scene/Canvas.h"
#include "engine/scene/SceneTree.h"

namespace engine {

namespace {

Vector2 size = Canvas::kReferenceSize;
std::optional<Area> safeArea;

}  // namespace

Vector2 Screen::Size() { return size; }
Area Screen::SafeArea() { return safeArea.value_or(Area{{}, size}); }

void Screen::SetSize(Vector2 pixels) {
  if (pixels == size) return;
  size = pixels;
  SceneTree::PlaceAnew();
}
void Screen::SetSafeArea(std::optional<Area> area) { safeArea = area; }

}  // namespace engine
