#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/scene/Component.h"
#include "engine/scene/Sides.h"

namespace engine {

// Places the active children one after another, in their order. One that fills the group is its background.
class Group : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnLayout() override;

  void SetSpacing(float spacing);
  void SetPadding(const Sides& padding);
  void SetAlign(Align align, VerticalAlign vertical);
  // Whether its own rectangle becomes as large as its content.
  void SetFit(bool width, bool height);

  // Puts all children back in their places at the next layout.
  void Forget();

 protected:
  explicit Group(bool isVertical) : _isVertical(isVertical) {}

 private:
  const bool _isVertical;
  float _spacing = 0;
  Sides _padding;
  Align _align = Align::Center;
  VerticalAlign _vertical = VerticalAlign::Middle;
  bool _fitWidth = false;
  bool _fitHeight = false;
  // What the children were placed by last: own size, then each child and its size. While the group is inactive a child
  // may end and a new one take its address, so these are references.
  std::vector<std::pair<Ref<Rect>, Vector2>> _placed;
};

// From left to right.
class HorizontalGroup final : public Group {
 public:
  HorizontalGroup() : Group(false) {}

  static inline const ComponentClass<HorizontalGroup> registered;
};

// From top to bottom.
class VerticalGroup final : public Group {
 public:
  VerticalGroup() : Group(true) {}

  static inline const ComponentClass<VerticalGroup> registered;
};

}  // namespace engine
