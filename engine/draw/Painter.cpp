/*
 * Collects the shapes of a frame and redraws only the parts of the picture that differ from the
 * frame before. Begin resets the state, the Draw calls turn boxes, sprites and texts into shapes
 * in pixels, and State::Add clips each one and mixes its hash into the squares that it touches.
 * Finish compares these hashes with the last ones, rasterises the changed regions and returns
 * them. Nothing is drawn before Finish, so shapes keep or share what they need until then.
 * Transform, opacity and clips apply to the shapes added after they are set.
 */
#include "engine/draw/Painter.h"

#include <SDL_image.h>

#include "engine/draw/Font.h"
#include "engine/draw/Hash.h"
#include "engine/draw/Raster.h"

namespace engine {
namespace {

// The screen is compared in squares of this many pixels.
constexpr int kTile = 64;
// 8 MiB, checked once at the start of a frame, when no drawing holds a reference to a glyph.
constexpr size_t kGlyphMemory = 8 << 20;

struct BoxShape {
  // Already prepared: lengths in pixels and colours mixed with the paint.
  Box box;
  PixelArea body;
  // Only for a box that isn't upright; the body then lies in the space that this leads to, not on
  // the screen.
  std::optional<Transform> toBody;
};

struct PictureShape {
  std::shared_ptr<const Pixels> pixels;
  // Empty when the picture fits its place pixel for pixel.
  std::optional<Transform> toPicture;
  Color tint;
};

struct TextShape {
  // Shared, so that it lives until Finish even if the layout is gone by then.
  std::shared_ptr<const TextLayout::Content> content;
  Transform toPixels;  // from the text's box, whose y points up
  Color tint;
};

struct Shape {
  std::variant<BoxShape, PictureShape, TextShape> what;
  std::optional<Material> material;
  Finish finish;
  PixelArea visible;
  PixelArea opaque;  // hides all that is below
};

// True for moving and for scaling by positive factors; turned, slanted and mirrored ones take the
// slower way through an inverse transform.
bool IsUpright(const Transform& transform) {
  return transform.x.y == 0 && transform.y.x == 0 && transform.x.x > 0 && transform.y.y > 0;
}

// The clamp keeps huge values within what an int can hold. Halves go away from zero: 2.5 gives 3
// and -2.5 gives -3.
int Round(float value) { return static_cast<int>(std::lround(std::clamp(value, -1e6f, 1e6f))); }

// Lengths that are there stay visible.
float RoundLength(float length) { return length <= 0 ? 0 : std::max(1.0f, std::round(length)); }

// The box as the painter wants it: its lengths in pixels, its colours with those of the paint.
Box Prepare(const Box& box, float scale, const Paint& paint) {
  Box prepared = box;
  const auto color = [&paint](Color& own, bool isTop) {
    // A material replaces the hue but not the alpha, so a transparent fill stays transparent under
    // it.
    if (paint.material) own = (isTop ? paint.material->top : paint.material->bottom).WithAlpha(own.a);
    own = own * paint.color;
  };
  // A box without a lower colour needs one as soon as a material may bring a different one.
  if (paint.material || box.bottom) {
    prepared.bottom = box.bottom.value_or(box.fill);
    color(*prepared.bottom, false);
  }
  color(prepared.fill, true);
  color(prepared.border, false);
  color(prepared.ledge, false);
  prepared.radius *= scale;
  // A border of 0.3 pixels becomes 1, while 0 stays 0. The sink below is rounded plainly and may
  // vanish.
  prepared.borderWidth = RoundLength(box.borderWidth * scale);
  prepared.ledgeHeight = RoundLength(box.ledgeHeight * scale);
  prepared.sink = std::round(box.sink * scale);
  return prepared;
}

// Where nothing shows through an upright box: not at its round corners.
PixelArea OpaquePart(const Box& box, const PixelArea& body) {
  const bool isFilled = box.fill.a >= 1 && box.bottom.value_or(box.fill).a >= 1;
  const bool hasFaintBorder = box.borderWidth > 0 && box.border.a > 0 && box.border.a < 1;
  if (!isFilled || hasFaintBorder) return {};
  const float radius = std::min(box.radius, std::min(body.Width(), body.Height()) / 2.0f);
  // A round corner leaves a gap of about 0.293 of the radius along each side of the square that
  // fits inside, and the half pixel leaves room for the soft edge. A radius of 20 gives 6.5, so 7
  // pixels are cut from each side.
  const int edge = box.radius > 0 ? static_cast<int>(std::ceil(radius * 0.3f + 0.5f)) : 0;
  const int sink = static_cast<int>(box.sink);
  return {body.left + edge, body.top + edge + sink, body.right - edge, body.bottom - edge + sink};
}

}  // namespace

struct Painter::State {
  Pixels pixels;
  Color background;
  Transform toPixels;  // from the space of the widget that draws; y still points up there
  float opacity = 1;
  std::vector<PixelArea> clips;
  std::vector<Shape> shapes;
  // One running hash for each square, row by row, covering the background and the shapes on it in
  // their order.
  std::vector<uint64_t> tiles;
  std::vector<uint64_t> tilesBefore;
  std::vector<Area> changes;
  bool wantsAnotherFrame = false;

  PixelArea Screen() const { return {0, 0, pixels.width, pixels.height}; }
  // Rounded up, so that a partly filled square counts: a width of 100 gives 2 columns.
  int Columns() const { return (pixels.width + kTile - 1) / kTile; }
  int Rows() const { return (pixels.height + kTile - 1) / kTile; }

  // The whole pixels that an area of the widget's space touches; for upright areas with their edges rounded.
  PixelArea ToPixels(const Area& area, bool round) const {
    // Starts inside out, so that the first corner sets both ends. All four corners are needed, as
    // a turned area may have its extremes at any of them.
    Vector2 least{1e9f, 1e9f}, most{-1e9f, -1e9f};
    for (const Vector2 corner :
         {area.min, area.max, Vector2{area.min.x, area.max.y}, Vector2{area.max.x, area.min.y}}) {
      const Vector2 point = toPixels(corner);
      least = {std::min(least.x, point.x), std::min(least.y, point.y)};
      most = {std::max(most.x, point.x), std::max(most.y, point.y)};
    }
    const auto height = static_cast<float>(pixels.height);
    // Turns y round, so the highest point gives the top edge: in a height of 100, y from 10 to 30
    // becomes rows 70 to 90.
    if (round) return {Round(least.x), Round(height - most.y), Round(most.x), Round(height - least.y)};
    return {Round(std::floor(least.x)), Round(std::floor(height - most.y)), Round(std::ceil(most.x)),
            Round(std::ceil(height - least.y))};
  }

  // From the space of the widget to pixels whose y points down.
  Transform Down() const { return Transform{{1, 0}, {0, -1}, {0, static_cast<float>(pixels.height)}} * toPixels; }

  // Takes the hash by value and adds what the kinds of shape have in common. Callers must already
  // have put in all that is special to theirs, or a change of it would go unnoticed.
  void Add(Shape shape, const Paint& paint, Hash hash) {
    shape.visible = shape.visible.And(clips.empty() ? Screen() : clips.back());
    shape.finish.opacity = std::clamp(opacity, 0.0f, 1.0f);
    if (shape.visible.IsEmpty() || opacity <= 0 || paint.color.a <= 0 || paint.fill <= 0 || paint.dissolved >= 1) {
      return;
    }
    shape.finish.colorFactor = paint.colorFactor;
    shape.finish.fill = paint.fill;
    shape.finish.dissolved = paint.dissolved;
    shape.finish.shine = paint.shine;
    // A shape that is faint or has an effect may let things through, so it must not hide what is
    // below.
    if (opacity < 1 || shape.finish.HasEffects()) shape.opaque = {};
    shape.opaque = shape.opaque.And(shape.visible);
    if (paint.material) {
      shape.material = *paint.material;
      hash.Add(paint.material->top, paint.material->bottom);
    }
    hash.Add(shape.finish, shape.visible, paint.color);
    const uint64_t value = hash.Value();
    // The right and bottom edges lie just outside, hence the minus one: a shape that ends at 128
    // touches column 1 but not column 2.
    const int lastRow = (shape.visible.bottom - 1) / kTile, lastColumn = (shape.visible.right - 1) / kTile;
    for (int row = shape.visible.top / kTile; row <= lastRow; ++row) {
      for (int column = shape.visible.left / kTile; column <= lastColumn; ++column) {
        uint64_t& tile = tiles[row * Columns() + column];
        // The result depends on the order, so two shapes that swap places change the square as
        // well.
        tile = (tile ^ value) * 0x9E3779B97F4A7C15ull;
        tile ^= tile >> 32;
      }
    }
    shapes.push_back(std::move(shape));
  }

  // Goes down from the topmost shape to the first one whose opaque part holds the region, and
  // draws from there upwards.
  void Rasterise(const PixelArea& region) {
    // What a shape hides completely needs no drawing.
    size_t first = shapes.size();
    while (first > 0 && !shapes[first - 1].opaque.Holds(region)) --first;
    // Here no shape hides the region, so the background must be laid first. Otherwise first stands
    // one above the hiding shape, which has to be drawn too.
    if (first == 0) {
      Raster(pixels, region).Clear(background);
    } else {
      --first;
    }
    for (size_t i = first; i < shapes.size(); ++i) {
      const Shape& shape = shapes[i];
      // Limits drawing to the region, as the pixels around it are kept from earlier frames and
      // must not be painted over again.
      const PixelArea part = shape.visible.And(region);
      if (!part.IsEmpty()) std::visit([&](const auto& what) { Draw(what, shape, Raster(pixels, part)); }, shape.what);
    }
  }

  static void Draw(const BoxShape& what, const Shape& shape, Raster raster) {
    raster.Draw(what.box, what.body, what.toBody ? &*what.toBody : nullptr, shape.finish);
  }

  static void Draw(const PictureShape& what, const Shape& shape, Raster raster) {
    raster.Draw(*what.pixels, what.toPicture ? &*what.toPicture : nullptr, what.tint,
                shape.material ? &*shape.material : nullptr, shape.finish);
  }

  static void Draw(const TextShape& what, const Shape& shape, Raster raster) {
    const Transform& toPixels = what.toPixels;
    // The axes point down the screen here, while Rasterise wants y up.
    const Vector2 x{toPixels.x.x, -toPixels.x.y}, y{toPixels.y.x, -toPixels.y.y};
    for (const TextLayout::Run& run : what.content->runs) {
      for (const TextLayout::Run::Letter& letter : run.letters) {
        // Letters stand on whole rows; along the line a quarter of a pixel matters.
        const Vector2 origin = toPixels(letter.position);
        // Rounds to quarters, so a glyph needs at most four shifts: 10.3 becomes 10.25, which is
        // column 10 and a shift of 0.25.
        const float left = std::floor(origin.x * 4 + 0.5f) / 4, column = std::floor(left);
        const Font::Coverage& glyph = letter.font->Rasterise(letter.glyph, x * run.size, y * run.size, left - column);
        if (glyph.data.empty()) continue;
        raster.Draw(glyph, static_cast<int>(column) + glyph.left, Round(origin.y) - glyph.top, run.color * what.tint,
                    shape.material ? &*shape.material : nullptr, shape.finish);
      }
    }
  }
};

Painter::Painter() : _state(std::make_unique<State>()) {}

Painter::~Painter() = default;

void Painter::Begin(int width, int height, Color background) {
  State& state = *_state;
  // Has to come before any drawing, since it may free the glyphs that Rasterise has returned.
  Font::ForgetCoverages(kGlyphMemory);
  width = std::max(1, width);
  height = std::max(1, height);
  if (state.pixels.width != width || state.pixels.height != height) {
    state.pixels = {width, height, std::vector<uint32_t>(static_cast<size_t>(width) * height)};
    // The old hashes describe a picture that is gone. Without them Finish compares with zeros and
    // draws the squares anew.
    state.tiles.clear();
  }
  // Keeps the hashes of the last frame for comparison and reuses the memory of the older ones.
  state.tilesBefore.swap(state.tiles);
  Hash hash;
  hash.Add(background);
  // Starting from the background makes a new background colour change each square.
  state.tiles.assign(static_cast<size_t>(state.Columns()) * state.Rows(), hash.Value());
  state.background = background;
  state.toPixels = {};
  state.opacity = 1;
  state.clips.clear();
  state.shapes.clear();
  state.wantsAnotherFrame = false;
}

bool Painter::WantsAnotherFrame() const { return _state->wantsAnotherFrame; }

const std::vector<Area>& Painter::Finish() {
  State& state = *_state;
  state.changes.clear();
  // Fills up with zeros after the first Begin or a change of size; otherwise the sizes agree
  // already.
  state.tilesBefore.resize(state.tiles.size());
  // Changed squares side by side are drawn at once, and so are equal stretches below each other.
  std::vector<PixelArea> regions;
  for (int row = 0; row < state.Rows(); ++row) {
    for (int column = 0; column < state.Columns(); ++column) {
      const auto isChanged = [&](int at) {
        const size_t tile = static_cast<size_t>(row) * state.Columns() + at;
        return state.tiles[tile] != state.tilesBefore[tile];
      };
      const int begin = column;
      while (column < state.Columns() && isChanged(column)) ++column;
      // An unchanged square gives an empty stretch, and the loop steps over it.
      if (begin == column) continue;
      const PixelArea stretch{begin * kTile, row * kTile, column * kTile, (row + 1) * kTile};
      // Joins only stretches with the same left and right edges: columns 2 to 4 changed in rows 1
      // and 2 give one region, but columns 2 to 5 in row 2 would start a second.
      const auto above = std::find_if(regions.begin(), regions.end(), [&](const PixelArea& region) {
        return region.bottom == stretch.top && region.left == stretch.left && region.right == stretch.right;
      });
      if (above == regions.end()) {
        regions.push_back(stretch);
      } else {
        above->bottom = stretch.bottom;
      }
    }
  }
  const auto height = static_cast<float>(state.pixels.height);
  for (const PixelArea& region : regions) {
    // The last row and column of squares may reach beyond the picture.
    const PixelArea part = region.And(state.Screen());
    state.Rasterise(part);
    // Turned back to y up: in a height of 720, rows 0 to 64 become y from 656 to 720.
    state.changes.push_back(
        {{static_cast<float>(part.left), height - part.bottom}, {static_cast<float>(part.right), height - part.top}});
  }
  return state.changes;
}

// Replaces the transform instead of adding to it, and Begin resets it, so it has to be set after
// Begin.
void Painter::SetTransform(const Transform& toScreen) { _state->toPixels = toScreen; }

// Replaces the value too; whoever nests widgets has to multiply their opacities first.
void Painter::SetOpacity(float opacity) { _state->opacity = opacity; }

// The area is in screen pixels with y up and ignores the current transform. Cutting it with the
// outer clip means that an inner one can't show more, and lets Add look only at the last.
void Painter::PushClip(const Area& area) {
  const PixelArea outer = _state->clips.empty() ? _state->Screen() : _state->clips.back();
  const auto height = static_cast<float>(_state->pixels.height);
  _state->clips.push_back(
      PixelArea{Round(area.min.x), Round(height - area.max.y), Round(area.max.x), Round(height - area.min.y)}.And(
          outer));
}

// Needs a PushClip before it in the same frame, as Begin drops all clips.
void Painter::PopClip() { _state->clips.pop_back(); }

void Painter::Draw(const Box& box, const Area& area, const Paint& paint) {
  const Transform& transform = _state->toPixels;
  // One factor for lengths such as the radius, even when the axes differ: scales of 2 and 8 give
  // 4.
  const float scale = std::sqrt(std::abs(transform.Determinant()));
  if (scale <= 0 || area.IsEmpty()) return;

  BoxShape shape{Prepare(box, scale, paint), {}, {}};
  Shape drawn;
  if (IsUpright(transform)) {
    shape.body = _state->ToPixels(area, true);
    // Something thin stays visible.
    shape.body.right = std::max(shape.body.right, shape.body.left + 1);
    shape.body.bottom = std::max(shape.body.bottom, shape.body.top + 1);
    drawn.visible = shape.body;
    // Makes room below for the ledge, or for the body where it sinks deeper than that.
    drawn.visible.bottom += static_cast<int>(std::max(shape.box.ledgeHeight, shape.box.sink));
    drawn.opaque = OpaquePart(shape.box, shape.body);
  } else {
    // The body is upright in a space that is only as large as on the screen.
    const Transform toBody = Transform{{scale, 0}, {0, -scale}, {}} * _state->Down().Inverse();
    shape.toBody = toBody;
    // The y values are negated and swapped because this space points down.
    shape.body = {Round(area.min.x * scale), Round(-area.max.y * scale), Round(area.max.x * scale),
                  Round(-area.min.y * scale)};
    // The space of the widget points up, so the ledge extends the lower edge downwards, in layout
    // units here.
    const Area whole{area.min - Vector2{0, std::max(box.ledgeHeight, box.sink)}, area.max};
    drawn.visible = _state->ToPixels(whole.Grown(1 / scale), false);
  }
  // Set before Add clips the visible part, so effects spread over the whole shape and don't shift
  // when a clip cuts it.
  drawn.finish.area = drawn.visible;
  Hash hash;
  // Hash takes only plain values whose size is a multiple of 4, hence the int for the bool and the
  // colour in place of the optional.
  hash.Add(shape.box.fill, shape.box.bottom.value_or(shape.box.fill), shape.box.border, shape.box.borderWidth,
           shape.box.radius, static_cast<int>(shape.box.roundBelow), shape.box.ledge, shape.box.ledgeHeight,
           shape.box.sink, shape.body);
  if (shape.toBody) hash.Add(*shape.toBody);
  drawn.what = std::move(shape);
  _state->Add(std::move(drawn), paint, hash);
}

void Painter::Draw(const Look& look, LookState state, const Area& area, const Paint& paint) {
  const Box& box = look.At(state);
  Draw(box, area, paint);
  if (const auto& sprite = look.sprites[static_cast<size_t>(state)]) {
    Paint content = paint;
    content.color.a *= box.contentOpacity;
    // The picture moves down with the body by the sink, which is still in layout units as the
    // transform comes later.
    Draw(*sprite, area.Moved({0, -box.sink}), content);
  }
}

void Painter::Draw(const Sprite& sprite, const Area& area, const Paint& paint) {
  const Transform& transform = _state->toPixels;
  if (sprite.IsEmpty() || area.IsEmpty() || transform.Determinant() == 0) return;
  Shape drawn;
  const bool isUpright = IsUpright(transform);
  drawn.visible = _state->ToPixels(area, isUpright);
  // Left before asking for the pixels, so that pictures off the screen cost no scaling.
  if (drawn.visible.And(_state->Screen()).IsEmpty()) return;
  int width = drawn.visible.Width(), height = drawn.visible.Height();
  if (!isUpright) {
    // The bounds of a turned picture are larger than the picture, so its size comes from the
    // lengths of the axes.
    width = std::max(1, Round(area.Size().x * transform.x.Length()));
    height = std::max(1, Round(area.Size().y * transform.y.Length()));
  }
  PictureShape shape{sprite.At(width, height), {}, paint.color};
  if (!shape.pixels) return;
  const bool isExact = shape.pixels->width == width && shape.pixels->height == height;
  // The sprite gave another size than asked for. It is stretched for now, and a further frame can
  // ask again.
  if (!isExact) _state->wantsAnotherFrame = true;
  if (!isUpright || !isExact) {
    const Vector2 scale =
        Vector2{static_cast<float>(shape.pixels->width), static_cast<float>(shape.pixels->height)} / area.Size();
    // Leads from the screen back to the picture, whose first row is on top. For an area from (10,
    // 20) to (30, 60) and a picture of 40 by 80 the scale is 2, and the corner (10, 60) lands on
    // (0, 0).
    shape.toPicture = Transform{{scale.x, 0}, {0, -scale.y}, {-area.min.x * scale.x, area.max.y * scale.y}} *
                      _state->Down().Inverse();
  }
  drawn.finish.area = drawn.visible;
  Hash hash;
  // The id stands for the pixels, which would be slow to add up.
  hash.Add(shape.pixels->id, drawn.visible);
  if (shape.toPicture) hash.Add(*shape.toPicture);
  drawn.what = std::move(shape);
  _state->Add(std::move(drawn), paint, hash);
}

void Painter::Draw(const TextLayout& text, Vector2 corner, const Paint& paint) {
  const auto& content = text.GetContent();
  if (content->runs.empty() || _state->toPixels.Determinant() == 0) return;
  Shape drawn;
  // Uses the bounds of the ink, as letters may reach beyond the box of the text.
  drawn.visible = _state->ToPixels(content->ink.Moved(corner), false);
  drawn.finish.area = drawn.visible;
  const Transform toPixels = _state->Down() * Transform::Move(corner);
  Hash hash;
  hash.Add(content->hash, toPixels);
  drawn.what = TextShape{content, toPixels, paint.color};
  _state->Add(std::move(drawn), paint, hash);
}

const Pixels& Painter::Picture() const { return _state->pixels; }

void Painter::SavePng(const std::filesystem::path& file) const {
  const Pixels& pixels = _state->pixels;
  // The surface only borrows the pixels, so it must not outlive them. SDL asks for a pointer that
  // isn't const, hence the cast.
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(
      SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(pixels.data.data()), pixels.width, pixels.height, 32,
                                         pixels.width * 4, SDL_PIXELFORMAT_XRGB8888),
      SDL_FreeSurface);
  if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
  if (!surface || IMG_SavePNG(surface.get(), file.c_str()) != 0) {
    throw std::runtime_error(file.string() + ": " + SDL_GetError());
  }
}

}  // namespace engine
