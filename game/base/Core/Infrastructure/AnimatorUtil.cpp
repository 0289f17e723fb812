#include "game/base/Core/Infrastructure/AnimatorUtil.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<AnimatorUtil> registered;

void AnimatorUtil::Bind(engine::Fields& fields) {
  fields("animator", animator)("AniamtorIntFieldName", AniamtorIntFieldName);
  fields("SetInteger", this, &AnimatorUtil::SetInteger)("SetTrigger", this, &AnimatorUtil::SetTrigger);
}

}  // namespace game
