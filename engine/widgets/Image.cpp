/*
 * Draws a look and a sprite with one shared paint. Setters of what is drawn go through Change,
 * which asks for a redraw only when the value differs. Effect writes into the same paint directly
 * and calls its own Redraw.
 */
#include "engine/widgets/Image.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace engine {

void Image::Bind(Fields& fields) {
  fields.Optional("sprite", _sprite)("look", _look)("state", _state);
  fields("color", _paint.color)("material", _paint.material)("colorFactor", _paint.colorFactor)("share", _paint.fill);
  fields("catchesTaps", _catchesTaps);
}

void Image::Draw(Painter& painter) {
  const Area area = GetRect().Bounds();
  // The look is drawn first, so the sprite lies over it.
  if (_look) painter.Draw(*_look, _state, area, _paint);
  if (_sprite) painter.Draw(*_sprite, area, _paint);
}

bool Image::CatchesTap(Vector2 point) const { return _catchesTaps && GetRect().Contains(point); }

template <class T>
void Image::Change(T& value, const T& to) {
  if (value == to) return;
  value = to;
  Redraw();
}

void Image::SetSprite(Asset<Sprite> sprite) { Change(_sprite, sprite); }
void Image::SetLook(const Look& look) { Change<const Look*>(_look, &look); }
void Image::SetState(LookState state) { Change(_state, state); }
void Image::SetColor(Color color) { Change(_paint.color, color); }
// Clamped before the comparison, so 1.4 on a full image counts as 1 and causes no redraw.
void Image::SetFill(float share) { Change(_paint.fill, std::clamp(share, 0.0f, 1.0f)); }
void Image::SetMaterial(const Material* material) { Change(_paint.material, material); }

void Image::SetNativeSize() {
  if (_sprite) GetRect().SetSize(_sprite->Size());
}

}  // namespace engine
