#include "game/base/Core/Infrastructure/AnimatorUtil.h"

#include "engine/templates/Template.h"

namespace game {

void AnimatorUtil::Bind(Fields& fields) {
  fields("animator", animator)("AniamtorIntFieldName", AniamtorIntFieldName);
  fields("SetInteger", this, &AnimatorUtil::SetInteger)("SetTrigger", this, &AnimatorUtil::SetTrigger);
}

}  // namespace game
