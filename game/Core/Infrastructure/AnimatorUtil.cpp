/*
 * Registers two component classes during static initialisation and binds the animator, a field
 * name and two setters by name.
 */
#include "game/Core/Infrastructure/AnimatorUtil.h"

#include "engine/templates/Template.h"
#include "game/Core/Infrastructure/LifecycleEventWrapperComponent.h"

namespace game {

static const engine::ComponentClass<AnimatorUtil> registered;
static const engine::ComponentClass<LifecycleEventWrapperComponent> registeredLifecycle;

void AnimatorUtil::Bind(engine::Fields& fields) {
  // Whatever fills these fields must use exactly this spelling of the keys.
  fields("animator", animator)("AniamtorIntFieldName", AniamtorIntFieldName);
  fields("SetInteger", this, &AnimatorUtil::SetInteger)("SetTrigger", this, &AnimatorUtil::SetTrigger);
}

}  // namespace game
