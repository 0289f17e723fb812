#include "game/base/GameCommon/Infrastructure/ScrollToItemExtensions.h"

#include "engine/animation/Tween.h"
#include "engine/data/Log.h"
#include "engine/scene/Rect.h"

namespace game {

using engine::Area;
using engine::Rect;
using engine::ScrollView;
using engine::Tween;
using engine::Vector2;

namespace {

bool IsComplete(const ScrollView& scroll) { return scroll.Content() && scroll.Viewport(); }

bool CheckComplete(const ScrollView& scroll) {
  if (!IsComplete(scroll)) Log::Warning("Content or Viewport is not assigned.");
  return IsComplete(scroll);
}

// Where a rectangle's pivot is in the space of another.
Vector2 PositionIn(const Rect& space, const Rect& rect) { return space.ToLocal(rect.WorldPosition()); }

}  // namespace

void CenterScrollOnItem(ScrollView& scrollRect, const Rect& targetItem) {
  if (!CheckComplete(scrollRect)) return;
  const Rect& space = scrollRect.GetRect();
  const Rect& viewport = *scrollRect.Viewport();
  const Vector2 way = PositionIn(space, *scrollRect.Content()) - PositionIn(space, targetItem);
  const float middle = (viewport.OffsetMin().x + viewport.OffsetMax().x) / 2;
  scrollRect.Content()->SetAnchoredPosition({way.x - middle, way.y});
}

Task<> ScrollToWidgetHorizontalSmooth(Ref<ScrollView> scrollRect, Ref<Rect> target, float duration,
                                      CancellationToken token) {
  if (!scrollRect || !target || !IsComplete(*scrollRect)) co_return;
  const Rect& content = *scrollRect->Content();
  const Area whole = content.Bounds();
  const float hidden = whole.Size().x - scrollRect->Viewport()->Size().x / content.LocalScale().x;
  if (hidden <= 0) {
    scrollRect->SetPosition({0, scrollRect->Position().y});
    co_return;
  }
  const float start = target->BoundsIn(content).Center().x - whole.min.x - (whole.Size().x - hidden) / 2;
  const engine::Property<float> position{[scrollRect] { return static_cast<bool>(scrollRect); },
                                         [scrollRect] { return scrollRect->Position().x; },
                                         [scrollRect](float x) {
                                           scrollRect->SetPosition({x, scrollRect->Position().y});
                                         }};
  Tween tween = Tween::To(position, std::clamp(start / hidden, 0.f, 1.f), duration).SetEase(engine::Ease::QuadInOut);
  co_await Await(tween, token, engine::OnCancel::Kill, false);
}

Task<> DoVerticalScrollingToClosestElementDirection(Ref<ScrollView> scrollRect, Ref<Rect> target, float duration,
                                                    float offset, CancellationToken token) {
  const Rect& viewport = *scrollRect->Viewport();
  const Ref<Rect> content = scrollRect->Content();
  const float halfHeight = target->Size().y / 2;
  const float y = PositionIn(viewport, *target).y;  // the viewport runs from 0 down
  const float above = halfHeight + y + offset;
  const float below = viewport.Size().y - (halfHeight + std::abs(y) + offset);
  if (above <= 0 && below >= 0) co_return;

  const Vector2 goal = content->AnchoredPosition() - Vector2{0, above > 0 ? above : below};
  if (duration <= 0) {
    content->SetAnchoredPosition(goal);
    co_return;
  }
  const engine::Property<Vector2> position{[content] { return static_cast<bool>(content); },
                                           [content] { return content->AnchoredPosition(); },
                                           [content](Vector2 to) { content->SetAnchoredPosition(to); }};
  Tween tween = Tween::To(position, goal, duration).SetEase(engine::Ease::QuadInOut);
  co_await Await(tween, token, engine::OnCancel::Complete);
}

void DoHorizontalScrollToElement(ScrollView& scrollRect, const Rect& target) {
  if (!CheckComplete(scrollRect)) return;
  const Rect& viewport = *scrollRect.Viewport();
  Rect& content = *scrollRect.Content();
  const float way = PositionIn(viewport, target).x - PositionIn(viewport, content).x;
  const Vector2 position = content.AnchoredPosition();
  content.SetAnchoredPosition({position.x - (way - viewport.Size().x / 2 + target.Size().x / 2), position.y});
}

void ScrollToTop(ScrollView& scrollRect) { scrollRect.SetPosition({0, 1}); }

}  // namespace game
