#pragma once

#include "engine/animation/Animator.h"

namespace game {

// Sets the parameters of an animator where only a value is given, as from an event.
class AnimatorUtil final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  void SetInteger(int value) { animator->SetInteger(AniamtorIntFieldName, value); }
  void SetTrigger(const std::string& value) { animator->SetTrigger(value); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  std::string AniamtorIntFieldName;  // templates spell it like this

  static inline const ComponentClass<AnimatorUtil> registered;
};

}  // namespace game
