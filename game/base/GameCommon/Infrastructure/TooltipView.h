#pragma once

#include "engine/scene/Rect.h"

namespace game {

// A bubble beside a point: on the side that faces the middle of the rectangle that it must stay in, with a tail towards
// the point. It hides itself after a time or at the next press.
class TooltipView final : public Component {
 public:
  enum class AlignType { Horizontal = 0, Vertical = 1 };

  // Shows it for a point of the screen. Activate its object first; the rectangle may move meanwhile.
  void Initialize(engine::Vector2 position, Ref<engine::Rect> restrictions);

  void Bind(Fields& fields) override;
  void OnLateUpdate() override;

 private:
  void Place();
  void PlaceTail(float side);

  bool useShowDuration = true;
  float showDuration = 1;
  bool tapToHide = true;
  float offset = 0;      // between the point and the bubble
  bool fitSize = false;  // measures the offset from the bubble's edge, not from its middle
  AlignType alignType = AlignType::Horizontal;
  Ref<engine::Rect> tailTop, tailBot, tailLeft, tailRight;
  float tailSize = 0;

  engine::Vector2 _targetPosition;
  Ref<engine::Rect> _restrictions;
  float _shownSince = 0;

  static inline const ComponentClass<TooltipView> registered;
};

}  // namespace game
