#pragma once

#include "engine/animation/AnimatedProperty.h"
#include "engine/animation/Tween.h"
#include "engine/scene/Component.h"

namespace engine {

// A tween of its object that the template describes and code plays. What is left out of `from` and `to` is the
// template's own value.
class TweenComponent final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  // The tween, always the same one. It rests until it is played.
  Tween Make();
  // Back to the beginning, delay included.
  void Rewind() { Make().Rewind(); }
  void Play() { Make().Play(); }

  void Bind(Fields& fields) override;
  void OnCreate() override;

 private:
  const AnimatedProperty* _property = nullptr;
  std::string _fromText;
  std::string _toText;
  AnimatedValue _from;
  AnimatedValue _to;
  float _seconds = 0;
  float _delay = 0;
  Ease _ease = Ease::QuadOut;
  std::optional<Tween> _tween;

  static inline const ComponentClass<TweenComponent> registered;
};

}  // namespace engine
