#pragma once

#include "engine/scene/Rect.h"

namespace game {

// Scales its object by how much larger or smaller a reference rectangle is than it was designed.
class UIAutoScaler final : public Component {
 public:
  static constexpr bool kIsAttached = true;
  // Each axis by its own ratio, or both by the larger or the smaller one.
  enum class ScaleType { Default = 0, Max = 1, Min = 2 };

  void UpdateScale();

  void Bind(Fields& fields) override;
  void OnEnable() override { UpdateScale(); }
  void OnRectChanged() override { UpdateScale(); }

 private:
  Ref<engine::Rect> originalRectTransform;
  engine::Vector2 originalSizeDelta;  // as it was designed
  ScaleType scaleType = ScaleType::Default;
  bool useMinScale = false;
  engine::Vector2 minScale;
  bool useMaxScale = false;
  engine::Vector2 maxScale{1, 1};
  float scaleFactor = 1;

  static inline const ComponentClass<UIAutoScaler> registered;
};

}  // namespace game
