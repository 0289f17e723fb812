#pragma once

#include <cstdint>

#include "engine/draw/Color.h"
#include "engine/draw/Font.h"
#include "engine/draw/Looks.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Transform.h"

namespace engine {

// A rectangle of whole pixels; the first row is the topmost.
struct PixelArea {
  int left = 0;
  int top = 0;
  int right = 0;
  int bottom = 0;

  bool IsEmpty() const { return left >= right || top >= bottom; }
  int Width() const { return right - left; }
  int Height() const { return bottom - top; }
  PixelArea And(const PixelArea& other) const {
    return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
            std::min(bottom, other.bottom)};
  }
  bool Holds(const PixelArea& other) const {
    return left <= other.left && top <= other.top && right >= other.right && bottom >= other.bottom;
  }
  bool operator==(const PixelArea&) const = default;
};

// What is done to the finished colours of a shape.
struct Finish {
  float opacity = 1;
  float colorFactor = 0;
  float fill = 1;
  float dissolved = 0;
  float shine = 0;
  PixelArea area;  // the whole shape, which the effects cross

  bool HasEffects() const { return colorFactor > 0 || fill < 1 || dissolved > 0 || (shine > 0 && shine < 1); }
};

// Fills pixels. Positions are in pixels, and y points down.
class Raster {
 public:
  // Only `region` of the pixels is touched.
  Raster(Pixels& pixels, const PixelArea& region) : _pixels(pixels), _region(region) {}

  void Clear(Color color);
  // `body` is where the box rests, with the lengths of `box` in pixels. Where it is turned, `toBody` leads from the
  // screen to the space in which it is upright; `finish.area` always holds all of it.
  void Draw(const Box& box, const PixelArea& body, const Transform* toBody, const Finish& finish);
  // `toPicture` leads from the screen to the picture's pixels; without it they match one by one.
  void Draw(const Pixels& picture, const Transform* toPicture, Color tint, const Material* material,
            const Finish& finish);
  // `left` and `top` are the first pixel of the glyph.
  void Draw(const Font::Coverage& glyph, int left, int top, Color color, const Material* material,
            const Finish& finish);

 private:
  // Calls source(y, left, right, row) for each row, which fills the row with colours over nothing.
  template <class Source>
  void FillRows(const PixelArea& area, const Finish& finish, const Source& source);

  Pixels& _pixels;
  PixelArea _region;
};

}  // namespace engine
