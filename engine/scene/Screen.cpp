#include "engine/scene/Screen.h"

#include "engine/scene/Canvas.h"
#include "engine/scene/SceneTree.h"

namespace engine {

namespace {

Vector2 size = Canvas::kReferenceSize;
std::optional<Area> safeArea;
float stripHeight = 0;

}  // namespace

Vector2 Screen::Size() { return size; }
Area Screen::SafeArea() { return safeArea.value_or(Area{{}, size}); }

Area Screen::Room() { return {{0, stripHeight * Canvas::ScaleFor(size)}, size}; }
bool Screen::HasStrip() { return stripHeight > 0; }

void Screen::ReserveStrip(float height) {
  if (height == std::exchange(stripHeight, height)) return;
  SceneTree::PlaceAnew();
}
void Screen::SetSize(Vector2 pixels) {
  if (pixels == size) return;
  size = pixels;
  SceneTree::PlaceAnew();
}
void Screen::SetSafeArea(std::optional<Area> area) { safeArea = area; }

}  // namespace engine
