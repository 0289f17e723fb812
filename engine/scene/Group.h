#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/scene/Component.h"

namespace engine {

// Places the active children one after another, in their order.
class Group : public Component {
 public:
  struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;
  };

  void Bind(Fields& fields) override;

  float Spacing() const { return _spacing; }
  void SetSpacing(float spacing);
  const Padding& GetPadding() const { return _padding; }
  void SetPadding(const Padding& padding);
  void SetAlign(Align align, VerticalAlign vertical);
  // Whether its own rectangle becomes as large as its content.
  void SetFit(bool width, bool height);

  // Places the children now.
  void Arrange();

 protected:
  explicit Group(bool isVertical) : _isVertical(isVertical) {}

 private:
  const bool _isVertical;
  float _spacing = 0;
  Padding _padding;
  Align _align = Align::Center;
  VerticalAlign _vertical = VerticalAlign::Middle;
  bool _fitWidth = false;
  bool _fitHeight = false;
};

// From left to right.
class HorizontalGroup final : public Group {
 public:
  HorizontalGroup() : Group(false) {}
};

// From top to bottom.
class VerticalGroup final : public Group {
 public:
  VerticalGroup() : Group(true) {}
};

}  // namespace engine
