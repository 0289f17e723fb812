/*
 * Plays a blocker's trigger on the animator bound from its fields; an inactive view yields a
 * finished task, so callers can await either way.
 */
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

#include "engine/templates/Fields.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void BaseBlockerView::Bind(Fields& fields) { fields("animator", animator); }

Task<> BaseBlockerView::PlayAsync(engine::AnimationId trigger, CancellationToken token) {
  return IsActive() ? AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token)) : CompletedTask();
}

}  // namespace game
