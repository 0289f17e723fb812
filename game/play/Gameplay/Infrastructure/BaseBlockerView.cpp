#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

#include "engine/templates/Fields.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void BaseBlockerView::Bind(engine::Fields& fields) { fields("animator", animator); }

engine::Task<> BaseBlockerView::PlayAsync(engine::AnimationId trigger, engine::CancellationToken token) {
  return IsActive() ? AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token))
                    : engine::CompletedTask();
}

}  // namespace game
