#include "engine/draw/Raster.h"

#include <cstring>

namespace engine {
namespace {

// Colours are multiplied by their alpha throughout.

uint32_t Pack(Color color) {
  const float alpha = std::clamp(color.a, 0.0f, 1.0f);
  const auto part = [alpha](float value) {
    return static_cast<uint32_t>(std::clamp(value, 0.0f, 1.0f) * alpha * 255 + 0.5f);
  };
  return static_cast<uint32_t>(alpha * 255 + 0.5f) << 24 | part(color.r) << 16 | part(color.g) << 8 | part(color.b);
}

// Both halves of the colour are multiplied at once; 255 keeps it.
inline uint32_t Scale(uint32_t color, uint32_t by) {
  uint32_t low = (color & 0xFF00FF) * by + 0x800080;
  uint32_t high = (color >> 8 & 0xFF00FF) * by + 0x800080;
  low = (low + (low >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
  high = (high + (high >> 8 & 0xFF00FF)) & 0xFF00FF00;
  return low | high;
}

inline uint32_t Over(uint32_t below, uint32_t above) { return above + Scale(below, 255 - (above >> 24)); }

// Lays one colour over a row.
void BlendRow(uint32_t* row, int count, uint32_t color) {
  if (color >> 24 == 255) {
    std::fill_n(row, count, color);
    return;
  }
  // Single bytes in stretches of a fixed length are what the compiler turns into vector instructions.
  constexpr int kPixels = 16;
  std::array<uint8_t, kPixels * 4> above;
  for (int i = 0; i < kPixels; ++i) std::memcpy(&above[i * 4], &color, 4);
  const auto rest = static_cast<uint16_t>(255 - (color >> 24));
  for (; count >= kPixels; count -= kPixels, row += kPixels) {
    std::array<uint8_t, kPixels * 4> pixels;
    std::memcpy(pixels.data(), row, pixels.size());
    for (size_t i = 0; i < pixels.size(); ++i) {
      const auto scaled = static_cast<uint16_t>(pixels[i] * rest + 128);
      pixels[i] = static_cast<uint8_t>(above[i] + (static_cast<uint16_t>(scaled + (scaled >> 8)) >> 8));
    }
    std::memcpy(row, pixels.data(), pixels.size());
  }
  for (; count > 0; --count, ++row) *row = Over(*row, color);
}

// Each part of the one times that part of the other.
uint32_t Multiply(uint32_t color, const std::array<uint32_t, 4>& by) {
  uint32_t result = 0;
  for (int part = 0; part < 4; ++part) result |= ((color >> part * 8 & 0xFF) * by[part] + 127) / 255 << part * 8;
  return result;
}

uint32_t Mix(uint32_t from, uint32_t to, float share) {
  const auto by = static_cast<uint32_t>(std::clamp(share, 0.0f, 1.0f) * 255 + 0.5f);
  return Scale(from, 255 - by) + Scale(to, by);
}

// `share` 256ths come from the second row.
void MixRows(const uint32_t* first, const uint32_t* second, uint32_t* row, int count, uint32_t share) {
  constexpr int kPixels = 16;  // as above
  const auto by = static_cast<uint16_t>(share), rest = static_cast<uint16_t>(256 - share);
  std::array<uint8_t, kPixels * 4> from, to;
  const auto mix = [&](size_t bytes) {
    std::memcpy(from.data(), first, bytes);
    std::memcpy(to.data(), second, bytes);
    for (size_t i = 0; i < to.size(); ++i)
      to[i] = static_cast<uint8_t>(static_cast<uint16_t>(from[i] * rest + to[i] * by) >> 8);
    std::memcpy(row, to.data(), bytes);
  };
  for (; count >= kPixels; count -= kPixels, first += kPixels, second += kPixels, row += kPixels) mix(to.size());
  if (count > 0) mix(count * 4);
}

// Draws a picture larger or smaller than it is, but upright: the two rows around a line are mixed first, then the
// neighbours along it.
class Stretch {
 public:
  Stretch(const Pixels& picture, const Transform& toPicture)
      : _picture(picture), _toPicture(toPicture), _line(picture.width + 3), _nothing(picture.width) {}

  void Fill(int y, int left, int right, uint32_t* row) {
    const float height = std::clamp(_toPicture({0, y + 0.5f}).y - 0.5f, -1.0f, static_cast<float>(_picture.height));
    const int above = static_cast<int>(std::floor(height));
    MixRows(Row(above), Row(above + 1), &_line[1], _picture.width, static_cast<uint32_t>((height - above) * 256));
    // In 65536ths of a pixel; the line has a free one before its first.
    const auto fixed = [](float value) { return static_cast<int64_t>(value * 65536); };
    const int64_t end = fixed(_picture.width + 1), step = fixed(_toPicture.x.x);
    int64_t place = fixed(_toPicture({0.5f, 0}).x + 0.5f) + step * left;
    for (int x = left; x < right; ++x, place += step) {
      const int64_t inside = std::clamp<int64_t>(place, 0, end);
      const uint32_t* const pixel = &_line[inside >> 16];
      const auto by = static_cast<uint32_t>(inside >> 8 & 0xFF);
      const uint32_t low = Half(pixel[0]) * (256 - by) + Half(pixel[1]) * by;
      const uint32_t high = Half(pixel[0] >> 8) * (256 - by) + Half(pixel[1] >> 8) * by;
      *row++ = Half(low >> 8) | (high & 0xFF00FF00);
    }
  }

 private:
  static uint32_t Half(uint32_t pixel) { return pixel & 0xFF00FF; }
  const uint32_t* Row(int y) const {
    return y < 0 || y >= _picture.height ? _nothing.data() : &_picture.data[static_cast<size_t>(y) * _picture.width];
  }

  const Pixels& _picture;
  const Transform _toPicture;
  std::vector<uint32_t> _line;
  const std::vector<uint32_t> _nothing;
};

Color Between(Color from, Color to, float share) { return from + (to - from) * std::clamp(share, 0.0f, 1.0f); }

float ShareOfHeight(const PixelArea& area, int y) { return (y + 0.5f - area.top) / std::max(1, area.Height()); }

// A rectangle with round corners.
struct Shape {
  float left, top, right, bottom;
  float radius;
  bool roundBelow;

  Shape(const PixelArea& area, int down, int inset, float cornerRadius, bool isRoundBelow)
      : left(area.left + inset),
        top(area.top + down + inset),
        right(area.right - inset),
        bottom(area.bottom + down - inset),
        roundBelow(isRoundBelow) {
    const float largest = std::min(right - left, bottom - top) / 2;
    radius = std::clamp(cornerRadius - inset, 0.0f, std::max(0.0f, largest));
  }

  bool IsEmpty() const { return left >= right || top >= bottom; }

  // How much of the pixel around a point it covers.
  float CoverageAt(Vector2 point) const {
    const Vector2 center{(left + right) / 2, (top + bottom) / 2};
    const float corner = !roundBelow && point.y > center.y ? 0 : radius;
    const float x = std::abs(point.x - center.x) - (right - left) / 2 + corner;
    const float y = std::abs(point.y - center.y) - (bottom - top) / 2 + corner;
    const float distance = std::hypot(std::max(x, 0.0f), std::max(y, 0.0f)) + std::min(std::max(x, y), 0.0f) - corner;
    return std::clamp(0.5f - distance, 0.0f, 1.0f);
  }

  // The part of an upright row that is covered wholly, and around it the part that is covered at all.
  struct Span {
    int begin, fullBegin, fullEnd, end;
  };
  Span SpanAt(int y) const {
    const float middle = y + 0.5f;
    if (middle < top || middle > bottom) return {0, 0, 0, 0};
    const float toCorner = std::max(top + radius - middle, roundBelow ? middle - bottom + radius : 0.0f);
    if (toCorner <= 0) return {int(left), int(left), int(right), int(right)};
    const auto reach = [toCorner](float r) { return std::sqrt(std::max(0.0f, r * r - toCorner * toCorner)); };
    const float full = radius - reach(radius - 0.5f), any = radius - reach(radius + 0.5f);
    const int fullBegin = static_cast<int>(std::ceil(left + full - 0.5f - 1e-3f));
    const int fullEnd = static_cast<int>(std::floor(right - full + 0.5f + 1e-3f));
    return {std::max(int(left), int(std::floor(left + any - 0.5f))), fullBegin, std::max(fullBegin, fullEnd),
            std::min(int(right), int(std::ceil(right - any + 0.5f)))};
  }
};

// One colour of a box: a shape, of which a part may be left free.
struct Layer {
  Shape shape;
  std::optional<Shape> hole;
  Color top;
  Color bottom;

  // Lays the colour over a row of pixels from `left` to `right`; `toBody` leads from there to the space of the shape.
  void Blend(uint32_t* row, int y, int left, int right, uint32_t color, const Transform* toBody) const {
    const auto blendEdges = [&](int begin, int end) {
      for (int x = std::max(left, begin); x < std::min(right, end); ++x) {
        Vector2 point{x + 0.5f, y + 0.5f};
        if (toBody) point = (*toBody)(point);
        const float coverage = shape.CoverageAt(point) - (hole ? hole->CoverageAt(point) : 0);
        if (coverage <= 0) continue;
        uint32_t& pixel = row[x - left];
        pixel = Over(pixel, Scale(color, static_cast<uint32_t>(coverage * 255 + 0.5f)));
      }
    };
    if (toBody) return blendEdges(left, right);

    const Shape::Span span = shape.SpanAt(y), free = hole ? hole->SpanAt(y) : Shape::Span{};
    if (free.fullBegin < free.fullEnd) {
      blendEdges(span.begin, free.fullBegin);
      blendEdges(free.fullEnd, span.end);
    } else if (free.begin < free.end) {
      blendEdges(span.begin, span.end);
    } else {
      blendEdges(span.begin, span.fullBegin);
      const int begin = std::max(left, span.fullBegin), end = std::min(right, span.fullEnd);
      if (begin < end) BlendRow(row + begin - left, end - begin, color);
      blendEdges(span.fullEnd, span.end);
    }
  }
};

// A smooth hilly pattern from 0 to 1, in which pictures dissolve.
float Hills(float x, float y) {
  const auto height = [](int column, int row) {
    uint32_t hash = column * 0x9E3779B1u ^ row * 0x85EBCA77u;
    hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
    return static_cast<float>((hash ^ hash >> 13) & 0xFFFF) / 0xFFFF;
  };
  const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(y));
  const auto smooth = [](float share) { return share * share * (3 - 2 * share); };
  const float right = smooth(x - column), down = smooth(y - row);
  const float above = std::lerp(height(column, row), height(column + 1, row), right);
  const float below = std::lerp(height(column, row + 1), height(column + 1, row + 1), right);
  return std::lerp(above, below, down);
}

void ApplyEffects(uint32_t* row, int y, int left, int right, const Finish& finish) {
  constexpr uint32_t kInk = 0xFF2A2D43;
  constexpr float kHillsAcross = 8;
  const PixelArea& area = finish.area;
  const float width = std::max(1, area.Width()), v = ShareOfHeight(area, y);
  const float fillEnd = area.left + finish.fill * width;
  for (int x = left; x < right; ++x) {
    uint32_t& pixel = row[x - left];
    if (pixel == 0) continue;
    const float u = (x + 0.5f - area.left) / width;
    if (finish.colorFactor > 0) pixel = Mix(pixel, Scale(kInk, pixel >> 24), finish.colorFactor);
    if (finish.shine > 0 && finish.shine < 1) {
      const float fromBand = std::abs(u + 0.3f * v - std::lerp(-0.2f, 1.5f, finish.shine));
      const uint32_t light = pixel >> 24;
      pixel = Mix(pixel, light * 0x1010101, 0.65f * std::max(0.0f, 1 - fromBand / 0.16f));
    }
    float rest = finish.fill < 1 ? std::clamp(fillEnd - x, 0.0f, 1.0f) : 1;
    if (finish.dissolved > 0) {
      const float scale = kHillsAcross / width;
      const float hills = 0.85f * Hills((x - area.left) * scale, (y - area.top) * scale) +
                          0.15f * Hills((x - area.left) * scale * 3, (y - area.top) * scale * 3);
      rest *= std::clamp((hills - finish.dissolved) / 0.12f + 1 - finish.dissolved, 0.0f, 1.0f);
    }
    if (rest < 1) pixel = Scale(pixel, static_cast<uint32_t>(rest * 255 + 0.5f));
  }
}

}  // namespace

template <class Source>
void Raster::FillRows(const PixelArea& area, const Finish& finish, const Source& source) {
  const PixelArea part = area.And(_region);
  if (part.IsEmpty()) return;
  static std::vector<uint32_t> row;
  row.resize(std::max<size_t>(row.size(), part.Width()));
  const auto opacity = static_cast<uint32_t>(std::clamp(finish.opacity, 0.0f, 1.0f) * 255 + 0.5f);
  const bool hasEffects = finish.HasEffects();
  for (int y = part.top; y < part.bottom; ++y) {
    source(y, part.left, part.right, row.data());
    if (hasEffects) ApplyEffects(row.data(), y, part.left, part.right, finish);
    uint32_t* target = &_pixels.data[static_cast<size_t>(y) * _pixels.width + part.left];
    for (int i = 0; i < part.Width(); ++i) {
      uint32_t pixel = row[i];
      if (pixel == 0) continue;
      if (opacity < 255) pixel = Scale(pixel, opacity);
      target[i] = pixel >> 24 == 255 ? pixel : Over(target[i], pixel);
    }
  }
}

void Raster::Clear(Color color) {
  const uint32_t pixel = Pack(color.WithAlpha(1));
  for (int y = _region.top; y < _region.bottom; ++y) {
    std::fill_n(&_pixels.data[static_cast<size_t>(y) * _pixels.width + _region.left], _region.Width(), pixel);
  }
}

void Raster::Draw(const Box& box, const PixelArea& body, const Transform* toBody, const Finish& finish) {
  std::vector<Layer> layers;
  const int ledge = static_cast<int>(box.ledgeHeight), sink = static_cast<int>(box.sink);
  const int border = static_cast<int>(box.borderWidth);
  const auto add = [&](int down, int inset, Color top, Color bottom, int holeInset) {
    const Shape shape(body, down, inset, box.radius, box.roundBelow);
    if ((top.a <= 0 && bottom.a <= 0) || shape.IsEmpty()) return;
    Layer& layer = layers.emplace_back(Layer{shape, std::nullopt, top, bottom});
    const Shape hole(body, down, holeInset, box.radius, box.roundBelow);
    if (holeInset > 0 && !hole.IsEmpty()) layer.hole = hole;
  };
  if (ledge > 0) add(ledge, 0, box.ledge, box.ledge, 0);
  // The border hides the edge of the fill, or that would shine through at the corners.
  add(sink, box.border.a >= 1 ? border / 2 : 0, box.fill, box.bottom.value_or(box.fill), 0);
  if (border > 0) add(sink, 0, box.border, box.border, border);

  const auto blendRow = [&](int y, int left, int right, uint32_t* row, float opacity) {
    for (const Layer& layer : layers) {
      const Color shade = Between(layer.top, layer.bottom, ShareOfHeight(body, y));
      layer.Blend(row, y, left, right, Pack(shade.WithAlpha(shade.a * opacity)), toBody);
    }
  };
  const PixelArea part = finish.area.And(_region);
  if (finish.HasEffects() || (finish.opacity < 1 && layers.size() > 1)) {
    FillRows(part, finish, [&](int y, int left, int right, uint32_t* row) {
      std::fill_n(row, right - left, 0);
      blendRow(y, left, right, row, 1);
    });
    return;
  }
  for (int y = part.top; y < part.bottom; ++y) {
    blendRow(y, part.left, part.right, &_pixels.data[static_cast<size_t>(y) * _pixels.width + part.left],
             finish.opacity);
  }
}

void Raster::Draw(const Pixels& picture, const Transform* toPicture, Color tint, const Material* material,
                  const Finish& finish) {
  const auto sample = [&picture](int x, int y) -> uint32_t {
    if (x < 0 || y < 0 || x >= picture.width || y >= picture.height) return 0;
    return picture.data[static_cast<size_t>(y) * picture.width + x];
  };
  const std::array<uint32_t, 4> tints = [&] {
    std::array<uint32_t, 4> parts;
    const uint32_t packed = Pack(tint);
    for (int part = 0; part < 4; ++part) parts[part] = packed >> part * 8 & 0xFF;
    return parts;
  }();
  std::optional<Stretch> stretch;
  if (toPicture && toPicture->x.y == 0 && toPicture->y.x == 0) stretch.emplace(picture, *toPicture);
  FillRows(finish.area, finish, [&](int y, int left, int right, uint32_t* row) {
    if (stretch) {
      stretch->Fill(y, left, right, row);
    } else if (!toPicture) {
      const int pictureLeft = left - finish.area.left, width = right - left;
      const int inside = std::clamp(picture.width - pictureLeft, 0, width), from = y - finish.area.top;
      const bool hasRow = from < picture.height;
      if (hasRow) std::copy_n(&picture.data[static_cast<size_t>(from) * picture.width + pictureLeft], inside, row);
      std::fill(row + (hasRow ? inside : 0), row + width, 0);
    } else {
      for (int x = left; x < right; ++x) {
        const Vector2 point = (*toPicture)({x + 0.5f, y + 0.5f}) - Vector2{0.5f, 0.5f};
        const int column = static_cast<int>(std::floor(point.x)), line = static_cast<int>(std::floor(point.y));
        const float across = point.x - column, down = point.y - line;
        row[x - left] = Mix(Mix(sample(column, line), sample(column + 1, line), across),
                            Mix(sample(column, line + 1), sample(column + 1, line + 1), across), down);
      }
    }
    if (material) {
      const uint32_t color = Pack(Between(material->top, material->bottom, ShareOfHeight(finish.area, y)) * tint);
      for (int i = 0; i < right - left; ++i) row[i] = Scale(color, row[i] >> 24);
    } else if (tint != Color{}) {
      for (int i = 0; i < right - left; ++i) row[i] = Multiply(row[i], tints);
    }
  });
}

void Raster::Draw(const Font::Coverage& glyph, int left, int top, Color color, const Material* material,
                  const Finish& finish) {
  const uint32_t plain = Pack(color);
  FillRows({left, top, left + glyph.width, top + glyph.height}, finish, [&](int y, int from, int to, uint32_t* row) {
    const uint32_t ink =
        material ? Pack(Between(material->top, material->bottom, ShareOfHeight(finish.area, y)).WithAlpha(color.a))
                 : plain;
    const uint8_t* coverage = &glyph.data[static_cast<size_t>(y - top) * glyph.width + from - left];
    for (int i = 0; i < to - from; ++i) row[i] = coverage[i] ? Scale(ink, coverage[i]) : 0;
  });
}

}  // namespace engine
