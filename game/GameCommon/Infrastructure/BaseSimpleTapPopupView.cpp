/*
 * Plays a popup's animations and waits for the tap on its close button. Either wait is cancelled
 * by the caller's token or by the destruction of the view.
 */
#include "game/GameCommon/Infrastructure/BaseSimpleTapPopupView.h"

#include "engine/templates/Fields.h"
#include "game/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void BaseSimpleTapPopupView::Bind(engine::Fields& fields) {
  fields("animator", animator)("closeButton", closeButton)("localizationTextComponent", localizationTextComponent);
}

engine::Task<> BaseSimpleTapPopupView::Animate(engine::AnimationId trigger, engine::CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  // The trigger is set before the wait, which is for the animation that it starts.
  animator->SetTrigger(trigger);
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, linked.Token());
}

engine::Task<> BaseSimpleTapPopupView::WaitForClose(engine::CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  co_await closeButton->NextClick(linked.Token());
}

}  // namespace game
