#include "game/Gameplay/Infrastructure/GameplayPhraseView.h"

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

void GameplayPhraseView::AddPhraseBlock(BasePhraseBlockView& view, int lineIndex) {
  if (lineIndex >= static_cast<int>(_phraseLines.size()))
    _phraseLines.push_back(
        engine::Instantiate(*_container, phraseLinePrefab, phraseLinesContainer->Owner())->GetRect());
  view.Owner().SetParent(_phraseLines.at(lineIndex)->Owner(), false);
}

Task<> GameplayPhraseView::ScrollToLineIndexIfNeeded(int lineIndex, float duration, CancellationToken token) {
  if (lineIndex < 0 || lineIndex >= static_cast<int>(_phraseLines.size())) co_return;
  const engine::LinkedTokenSource linked(token, DestroyToken());
  Task<> scrolling =
      DoVerticalScrollingToClosestElementDirection(scrollRect, _phraseLines[lineIndex], duration, 0, linked.Token());
  co_await scrolling;
}

}  // namespace game
