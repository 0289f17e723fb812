/*
 * Sets the object's local scale from the ratio of a reference rectangle's current size to its
 * design size. UpdateScale runs when the object is enabled and when its rectangle changes; without
 * a reference it leaves the scale alone.
 */
#include "game/base/GameCommon/Infrastructure/UIAutoScaler.h"

#include "engine/templates/Template.h"

namespace game {

using engine::Vector2;

void UIAutoScaler::Bind(Fields& fields) {
  fields.Optional("originalRectTransform", originalRectTransform);
  fields("originalSizeDelta", originalSizeDelta)("scaleType", scaleType)("scaleFactor", scaleFactor);
  fields("useMinScale", useMinScale)("minScale", minScale)("useMaxScale", useMaxScale)("maxScale", maxScale);
}

void UIAutoScaler::UpdateScale() {
  if (!originalRectTransform) return;
  const Vector2 size = originalRectTransform->Size();
  // A design size of 0 gives the ratio 0 instead of a division by zero.
  Vector2 scale{originalSizeDelta.x == 0 ? 0 : size.x / originalSizeDelta.x,
                originalSizeDelta.y == 0 ? 0 : size.y / originalSizeDelta.y};
  // 1200 x 600 against a design of 1000 x 1000 gives 1.2 and 0.6: Max uses 1.2 for both axes, Min
  // 0.6.
  if (scaleType == ScaleType::Max) scale.x = scale.y = std::max(scale.x, scale.y);
  if (scaleType == ScaleType::Min) scale.x = scale.y = std::min(scale.x, scale.y);
  // Comes before the limits, so they bound the final scale.
  scale = scale * scaleFactor;
  if (useMaxScale) scale = {std::min(scale.x, maxScale.x), std::min(scale.y, maxScale.y)};
  if (useMinScale) scale = {std::max(scale.x, minScale.x), std::max(scale.y, minScale.y)};  // wins over the maximum
  GetRect().SetLocalScale(scale);
}

}  // namespace game
