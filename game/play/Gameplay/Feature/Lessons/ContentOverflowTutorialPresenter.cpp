/*
 * Builds a text, a highlight and a swipe zone, then sets them around the scroll bar of the phrase
 * and waits for the player. InitializeTutorial has to finish before ShowContentOverflowInfo runs,
 * because the step uses the three items without checking them. Size and position are read from the
 * scroll handle when the step runs, so they follow the layout of that moment.
 */
#include "game/play/Gameplay/Feature/Lessons/ContentOverflowTutorialPresenter.h"

#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"

namespace game {

using Names = GameplayTutorialItemNames;

Task<> ContentOverflowTutorialPresenter::InitializeTutorial(CancellationToken token) {
  _toolTipInfoText = co_await Create<IInfoTextTutorialItem>(Names::InfoText, token);
  const auto bar = Context().PhrasePresenter()->GetScrollHandleRectTransform()->Owner().Parent();
  _highlightVerticalScrollHint =
      co_await CreateItem<IHighlightObjectTutorialItem>(Names::HighlightVerticalScroll, bar, token);
  _swipeZoneTutorialItem = co_await Create<ISwipeZoneTutorialItem>(Names::SwipeZone, token);
}

Task<> ContentOverflowTutorialPresenter::ShowContentOverflowInfo(CancellationToken token) {
  _toolTipInfoText->SetText(Text("level_content_overflow_tutorial/info_text"));
  IGameplayPhrasePresenter& phrase = *Context().PhrasePresenter();
  const engine::Rect& handle = *phrase.GetScrollHandleRectTransform();
  _highlightVerticalScrollHint->SetObjectSize(handle.AnchorMin(), handle.AnchorMax(), handle.Pivot(),
                                              handle.SizeDelta());
  // The offset grows with the handle: at a world scale of 2 on both axes it becomes (-200, 150),
  // which keeps the zone at the same place relative to the bar.
  const engine::Vector2 besideBar{-100, 75};
  _swipeZoneTutorialItem->SetTarget(phrase.GetScrollVerticalBarPosition() + besideBar * handle.WorldScale());

  PlayOpenToolTipSound(_multimediaController);
  co_await ShowDuring(_swipeZoneTutorialItem->ShowAndWaitForInteraction(token), token, _toolTipInfoText,
                      _highlightVerticalScrollHint);
}

}  // namespace game
