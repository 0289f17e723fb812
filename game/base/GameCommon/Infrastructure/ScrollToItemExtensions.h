#pragma once

#include "engine/core/Task.h"
#include "engine/widgets/ScrollView.h"

namespace game {

// Move the content of a scroll view so that an item comes into view.

// At once, to the middle.
void CenterScrollOnItem(engine::ScrollView& scrollRect, const engine::Rect& targetItem);
// Sideways to the middle, in so many seconds; a cancellation stops it where it is.
Task<> ScrollToWidgetHorizontalSmooth(Ref<engine::ScrollView> scrollRect, Ref<engine::Rect> target,
                                      float duration = 0.25f, CancellationToken token = {});
// Up or down by no more than it takes to show the item with `offset` to spare. A cancellation moves it there at once.
Task<> DoVerticalScrollingToClosestElementDirection(Ref<engine::ScrollView> scrollRect, Ref<engine::Rect> target,
                                                    float duration, float offset, CancellationToken token = {});
// Sideways, at once.
void DoHorizontalScrollToElement(engine::ScrollView& scrollRect, const engine::Rect& target);
void ScrollToTop(engine::ScrollView& scrollRect);

}  // namespace game
