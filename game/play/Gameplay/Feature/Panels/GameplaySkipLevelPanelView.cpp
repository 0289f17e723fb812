/*
 * Turns taps on the skip button into either an explanation or a confirmed skip, judged by how
 * recently a press hid the hint.
 */
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelView.h"

#include "engine/core/Time.h"
#include "engine/templates/Template.h"

namespace game {
namespace {

// The press of a confirming tap has just hidden the hint when its click arrives.
constexpr float kLongestTap = 0.5f;

}  // namespace

void GameplaySkipLevelPanelView::Bind(Fields& fields) {
  fields("skipButton", skipButton)("interactiveHintView", interactiveHintView);
  fields("localizationTextComponent", localizationTextComponent);
}

void GameplaySkipLevelPanelView::OnEnable() {
  _clicked = skipButton->Clicked.Subscribe([this] { OnSkipButtonClicked(); });
  _interacted = interactiveHintView->HintInteracted.Subscribe([this] { OnHintInteracted(); });
}

void GameplaySkipLevelPanelView::OnDisable() {
  _clicked = {};
  _interacted = {};
}

void GameplaySkipLevelPanelView::OnSkipButtonClicked() {
  // With the hint hidden at 10.0 s, a click at 10.3 s confirms, while one at 10.8 s shows the hint
  // again. Before the first hiding there is no time to compare, so the click explains.
  if (_hintHiddenAt && engine::Time::Now() - *_hintHiddenAt <= kLongestTap) return _skip.Complete(true);
  interactiveHintView->ShowHint();
  HintOpened.Raise();
}

void GameplaySkipLevelPanelView::OnHintInteracted() {
  _hintHiddenAt = engine::Time::Now();
  interactiveHintView->HideHint();
}

}  // namespace game
