#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"

#include "engine/scene/Group.h"
#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/ScrollToItemExtensions.h"

namespace game {

using engine::CancellationToken;
using engine::Rect;
using engine::Ref;
using engine::Task;
using engine::Vector2;

static const engine::ComponentClass<GameplayPhraseView> registered;

void GameplayPhraseView::Bind(engine::Fields& fields) {
  fields("phraseLinesContainer", phraseLinesContainer)("scrollRect", scrollRect)("phraseLinePrefab", phraseLinePrefab);
}

bool GameplayPhraseView::IsContentOverflowed() const {
  return scrollRect->Content()->Size().y > scrollRect->Viewport()->Size().y;
}

// A phrase that fits stands somewhat above the middle; a longer one leaves no gap at its ends.
void GameplayPhraseView::OnLayout() {
  const Ref<Rect> content = scrollRect->Content();
  const float hidden = content->Size().y - scrollRect->Viewport()->Size().y;
  content->SetAnchoredPosition({0, hidden < 0 ? hidden / 3 : std::clamp(content->AnchoredPosition().y, 0.0f, hidden)});
}

// The line that is played stays in view when the window becomes smaller.
void GameplayPhraseView::OnRectChanged() {
  FitLines();
  ScrollToLineIndexIfNeeded(_lineInView, 0, {}).Forget();
}

void GameplayPhraseView::FitLines() {
  constexpr float kLineHeight = 172, kMostOverlap = 27;  // their cells nearly touch then
  const float missing = static_cast<float>(_lineCount) * kLineHeight - scrollRect->Viewport()->Size().y;
  const float overlap = missing / static_cast<float>(std::max(1, _lineCount - 1));
  const float spacing = overlap > 0 && overlap <= kMostOverlap ? -overlap : 0;
  engine::VerticalGroup& lines = *phraseLinesContainer->Owner().Get<engine::VerticalGroup>();
  if (lines.Spacing() != spacing) lines.SetSpacing(spacing);
}

void GameplayPhraseView::BeginPhrase(int lineCount) {
  for (int i = 0; i < static_cast<int>(_phraseLines.size()); ++i) _phraseLines[i]->Owner().SetActive(i < lineCount);
  if (_scroll) _scroll->Kill();
  _lineInView = 0;
  _lineCount = lineCount;
  FitLines();
  scrollRect->Content()->SetAnchoredPosition({});
}

void GameplayPhraseView::AddPhraseBlock(BasePhraseBlockView& view, int lineIndex) {
  if (lineIndex >= static_cast<int>(_phraseLines.size()))
    _phraseLines.push_back(
        engine::Instantiate(*_container, phraseLinePrefab, phraseLinesContainer->Owner())->GetRect());
  view.Owner().SetParent(_phraseLines.at(lineIndex)->Owner(), false);
}

Task<> GameplayPhraseView::ScrollToLineIndexIfNeeded(int lineIndex, float duration, CancellationToken token) {
  if (lineIndex < 0 || lineIndex >= static_cast<int>(_phraseLines.size())) co_return;
  _lineInView = lineIndex;
  const Ref<Rect> content = scrollRect->Content();
  const Vector2 shown = content->AnchoredPosition();
  // How far the line is out of sight follows from where the scroll before leads.
  const Vector2 settled = _scroll && _scroll->IsActive() ? _scrollEnd : shown;
  content->SetAnchoredPosition(settled);
  DoVerticalScrollingToClosestElementDirection(scrollRect, _phraseLines[lineIndex], 0, 0, token).Forget();
  const Vector2 end = content->AnchoredPosition();
  if (duration > 0) {
    content->SetAnchoredPosition(shown);
    if (end == settled) co_return;  // it is there, or on its way
  }
  if (_scroll) _scroll->Kill();
  if (duration <= 0) co_return;
  const engine::Property<Vector2> position(*content, &Rect::AnchoredPosition, &Rect::SetAnchoredPosition);
  _scrollEnd = end;
  _scroll = engine::Tween::To(position, end, duration).SetEase(engine::Ease::QuadInOut);
  co_await engine::Await(*_scroll, token);
}

}  // namespace game
