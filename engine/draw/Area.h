#pragma once

#include <algorithm>

#include "engine/core/Vector2.h"

namespace engine {

// An upright rectangle from its lower left to its upper right corner.
struct Area {
  Vector2 min;
  Vector2 max;

  Vector2 Size() const { return max - min; }
  Vector2 Center() const { return (min + max) / 2; }
  bool IsEmpty() const { return min.x >= max.x || min.y >= max.y; }
  bool Contains(Vector2 point) const {
    return point.x >= min.x && point.y >= min.y && point.x < max.x && point.y < max.y;
  }
  // Larger by so much on each side.
  Area Grown(float by) const { return {min - Vector2{by, by}, max + Vector2{by, by}}; }
  Area Moved(Vector2 by) const { return {min + by, max + by}; }
  Area And(const Area& other) const {
    return {{std::max(min.x, other.min.x), std::max(min.y, other.min.y)},
            {std::min(max.x, other.max.x), std::min(max.y, other.max.y)}};
  }
  bool operator==(const Area&) const = default;
};

}  // namespace engine
