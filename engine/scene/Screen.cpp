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

Area Screen::Room() {
  const Vector2 shares = size / Canvas::kReferenceSize;
  return {{0, stripHeight * std::min(shares.x, shares.y)}, size};
}
bool Screen::HasStrip() { return stripHeight > 0; }

void Screen::ReserveStrip(float height) {
  if (height != std::exchange(stripHeight, height)) SceneTree::PlaceAnew();
}
void Screen::SetSize(Vector2 pixels) {
  if (pixels == size) return;
  size = pixels;
  SceneTree::PlaceAnew();
}
void Screen::SetSafeArea(std::optional<Area> area) { safeArea = area; }

void WholeScreen::OnCreate() { SceneTree::PlaceAnew(); }

}  // namespace engine
