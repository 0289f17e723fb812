#pragma once

namespace game {

// Whether the other cells of the selected code are marked too, up to which level.
class ICopyCipherHighlightBehavior {
 public:
  virtual ~ICopyCipherHighlightBehavior() = default;
  virtual bool IsActive(int currentLevel) = 0;
};

}  // namespace game
