/*
 * Switches a mistake slot between lit and hidden through animator triggers, and remembers the
 * state so that a repeated request starts nothing.
 */
#include "game/play/Gameplay/Feature/Panels/MistakeView.h"

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void MistakeView::Bind(Fields& fields) { fields("animator", animator); }

void MistakeView::SetMistakeActive(bool active) {
  if (_isLit == active) return;
  _isLit = active;
  animator->SetTrigger(active ? "Activated" : "Hidden");
}

Task<> MistakeView::SetMistakeActiveAsync(bool active, CancellationToken token) {
  // Checked here too, since SetMistakeActive would return without a trigger and the wait below
  // would have no animation of its own.
  if (_isLit == active) co_return;
  SetMistakeActive(active);
  // Ends the wait when the caller cancels or this view is destroyed, whichever comes first.
  const engine::LinkedTokenSource source = CreateLinkedTokenSource(token, DestroyToken());
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, source.Token());
}

}  // namespace game
