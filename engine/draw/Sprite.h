#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <filesystem>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Vector2.h"

namespace engine {

// Pixels with their colours multiplied by their alpha, as 0xAARRGGBB, top row first.
struct Pixels {
  int width = 0;
  int height = 0;
  std::vector<uint32_t> data;
  uint64_t id = NextId();  // no other picture ever has it

  static uint64_t NextId() {
    static std::atomic<uint64_t> last = 0;
    return ++last;
  }
};

// A picture. One drawn as SVG is rasterised at each size that is needed, so it is always sharp.
class Sprite {
 public:
  // Never fails: a missing or broken picture is logged once and shows nothing.
  static std::shared_ptr<const Sprite> Load(const std::filesystem::path& file);
  // `name` says in the log which picture it is.
  static std::shared_ptr<const Sprite> FromBytes(std::string name, std::string bytes);

  const std::string& Name() const;
  // In layout units, as it was drawn.
  Vector2 Size() const { return _size; }
  bool IsEmpty() const { return _size.x <= 0 || _size.y <= 0; }

  // The picture with so many pixels, for the painter; null when there is nothing to show. What is asked for in a new
  // size may get one of nearly that size, which is quicker; asked again, it gets its own. So pictures grow and shrink
  // smoothly, and are sharp at rest. Large ones are made on a worker, so that no frame waits for them: until one is
  // there, a coarse picture stands in.
  std::shared_ptr<const Pixels> At(int width, int height) const;

  // Gives back the memory of large pictures that were not drawn since the last call; they are made again when needed.
  static void ForgetUnseen();
  ~Sprite();

 private:
  struct Raster {
    int width;
    int height;
    std::shared_ptr<const Pixels> pixels;
    uint64_t lastUse;
  };
  struct Source;
  struct Order;

  std::shared_ptr<const Pixels> Keep(int width, int height, std::shared_ptr<const Pixels> pixels) const;
  bool IsAskedAgain(int width, int height) const;

  std::shared_ptr<const Source> _source;
  Vector2 _size;
  mutable std::shared_ptr<Order> _order;
  mutable std::vector<Raster> _rasters;
  mutable std::deque<std::pair<int, int>> _newSizes;
};

}  // namespace engine
