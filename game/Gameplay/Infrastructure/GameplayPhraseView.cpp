/*
 * Arranges a phrase in lines and scrolls to them. BeginPhrase comes first for each phrase and
 * shows the line objects it can reuse; AddPhraseBlock then creates those still lacking. Lines are
 * kept for later phrases, and one shared stop source lets a new scroll or phrase end the scroll
 * before it.
 */
#include "game/Gameplay/Infrastructure/GameplayPhraseView.h"

#include "engine/core/Waits.h"
#include "engine/templates/Template.h"
#include "game/GameCommon/Infrastructure/ScrollToItemExtensions.h"

namespace game {

using engine::CancellationToken;
using engine::Task;

static const engine::ComponentClass<GameplayPhraseView> registered;

void GameplayPhraseView::Bind(engine::Fields& fields) {
  fields("phraseLinesContainer", phraseLinesContainer)("scrollRect", scrollRect)("phraseLinePrefab", phraseLinePrefab);
}

bool GameplayPhraseView::IsContentOverflowed() const {
  return scrollRect->Content()->Size().y > scrollRect->Viewport()->Size().y;
}

// A phrase that fits stands somewhat above the middle.
void GameplayPhraseView::OnLayout() {
  // With a viewport of 900 and content of 600, the room is 300 and the content moves by -100.
  // Content that overflows keeps its scroll position.
  const float room = scrollRect->Viewport()->Size().y - scrollRect->Content()->Size().y;
  if (room > 0) scrollRect->Content()->SetAnchoredPosition({0, -room / 3});
}

void GameplayPhraseView::BeginPhrase(int lineCount) {
  for (int i = 0; i < static_cast<int>(_phraseLines.size()); ++i) _phraseLines[i]->Owner().SetActive(i < lineCount);
  // A scroll left over from the last phrase would overwrite the position reset below.
  _scrolling.request_stop();
  scrollRect->Content()->SetAnchoredPosition({});
}

void GameplayPhraseView::AddPhraseBlock(BasePhraseBlockView& view, int lineIndex) {
  // Adds one line at most, so indexes must come without gaps: with two lines, index 2 creates the
  // third, but index 3 makes at() throw.
  if (lineIndex >= static_cast<int>(_phraseLines.size()))
    _phraseLines.push_back(
        engine::Instantiate(*_container, phraseLinePrefab, phraseLinesContainer->Owner())->GetRect());
  view.Owner().SetParent(_phraseLines.at(lineIndex)->Owner(), false);
}

Task<> GameplayPhraseView::ScrollToLineIndexIfNeeded(int lineIndex, float duration, CancellationToken token) {
  if (lineIndex < 0 || lineIndex >= static_cast<int>(_phraseLines.size())) co_return;
  // Where the line is to be seen follows from where the scroll before leads, so that one ends first.
  std::exchange(_scrolling, {}).request_stop();
  // The exchange left a fresh stop source behind; a token of the stopped one would cancel this
  // scroll at once.
  const engine::LinkedTokenSource scrolling(_scrolling.get_token(), DestroyToken());
  const engine::LinkedTokenSource linked(token, scrolling.Token());
  Task<> scroll =
      DoVerticalScrollingToClosestElementDirection(scrollRect, _phraseLines[lineIndex], duration, 0, linked.Token());
  co_await engine::Quiet(std::move(scroll));
  // Tests the caller's token alone, so being replaced by a newer scroll does not count as the
  // caller's cancellation.
  engine::ThrowIfCancelled(token);
}

}  // namespace game
