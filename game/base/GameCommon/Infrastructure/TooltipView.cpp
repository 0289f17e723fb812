/*
 * Keeps a tooltip beside its target point for as long as it is shown. Initialize stores the point
 * and the bounding rectangle and places the bubble at once; after that each late update either
 * hides the object or places it again, which follows a rectangle that moves. Place chooses the
 * side and hands it to PlaceTail.
 */
#include "game/base/GameCommon/Infrastructure/TooltipView.h"

#include "engine/core/Time.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Pointer.h"

namespace game {

using engine::Area;
using engine::Vector2;

namespace {

// The lower bound wins where the two cross.
float Clamp(float value, float min, float max) { return std::max(std::min(value, max), min); }

}  // namespace

void TooltipView::Bind(Fields& fields) {
  fields("useShowDuration", useShowDuration)("showDuration", showDuration)("tapToHide", tapToHide)("offset", offset);
  fields("fitSize", fitSize)("alignType", alignType)("tailSize", tailSize);
  fields.Optional("tailTop", tailTop).Optional("tailBot", tailBot);
  fields.Optional("tailLeft", tailLeft).Optional("tailRight", tailRight);
}

void TooltipView::Initialize(Vector2 position, Ref<engine::Rect> restrictions) {
  _targetPosition = position;
  _restrictions = restrictions;
  _shownSince = engine::Time::Now();
  Place();
}

void TooltipView::OnLateUpdate() {
  // Before Initialize there is no rectangle to place the bubble in.
  if (!_restrictions) return;
  const bool isOver = useShowDuration && engine::Time::Now() - _shownSince >= showDuration;
  if (isOver || (tapToHide && engine::Pointer::IsDown()))
    Owner().SetActive(false);
  else
    Place();
}

void TooltipView::Place() {
  float Vector2::*const axis = alignType == AlignType::Horizontal ? &Vector2::x : &Vector2::y;
  const Vector2 half = GetRect().Size() / 2;
  const Area inside = _restrictions->Bounds();
  const Vector2 center = _restrictions->ToWorld(inside.Center());
  // Compared in world space: a point right of the middle gives -1, so the bubble goes to its left.
  const float side = _targetPosition.*axis > center.*axis ? -1 : 1;

  Vector2 place = _restrictions->ToLocal(_targetPosition);
  // With offset 10, half a width of 50 and fitSize, the middle of the bubble lands 60 from the
  // point; without fitSize, 10.
  place.*axis += side * (offset + (fitSize ? half.*axis : 0));
  // Half the bubble's size is kept free at both ends. A bubble wider than the area, say 100 in 0
  // to 80, gets bounds 50 and 30 and so is placed at 50.
  place.x = Clamp(place.x, inside.min.x + half.x, inside.max.x - half.x);
  place.y = Clamp(place.y, inside.min.y + half.y, inside.max.y - half.y);
  GetRect().SetWorldPosition(_restrictions->ToWorld(place));
  PlaceTail(side);
}

void TooltipView::PlaceTail(float side) {
  // Tails work only as a full set of four.
  if (!tailTop || !tailBot || !tailLeft || !tailRight) return;
  const bool isBeside = alignType == AlignType::Horizontal;
  // The tail sits on the side facing the point: a bubble to the left of it shows its right tail.
  const Ref<engine::Rect> shown = isBeside ? (side < 0 ? tailRight : tailLeft) : (side < 0 ? tailTop : tailBot);
  for (const auto& tail : {tailTop, tailBot, tailLeft, tailRight}) tail->Owner().SetActive(tail == shown);

  float Vector2::*const along = isBeside ? &Vector2::y : &Vector2::x;
  const Area bubble = GetRect().Bounds();
  Vector2 place = shown->AnchoredPosition();
  // Needs the bubble's final position, so Place moves the bubble first. A bubble from -50 to 50
  // with tailSize 20 keeps the tail between -40 and 40.
  place.*along = Clamp(GetRect().ToLocal(_targetPosition).*along, bubble.min.*along + tailSize / 2,
                       bubble.max.*along - tailSize / 2);
  shown->SetAnchoredPosition(place);
}

}  // namespace game
