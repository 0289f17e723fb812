#include "engine/animation/TweenComponent.h"

#include "engine/templates/Template.h"

namespace engine {

void TweenComponent::Bind(Fields& fields) {
  std::string property;
  fields("property", property)("from", _fromText)("to", _toText);
  fields("seconds", _seconds)("delay", _delay)("ease", _ease);
  if (!property.empty()) _property = &AnimatedProperty::Named(property);
}

void TweenComponent::OnCreate() {
  const AnimatedValue initial = _property->get(Owner());
  _from = _fromText.empty() ? initial : _property->Parse(_fromText);
  _to = _toText.empty() ? initial : _property->Parse(_toText);
}

Tween TweenComponent::Make() {
  if (!_tween) {
    const Property<AnimatedValue> value([self = Ref(*this)] { return bool(self); },
                                        [this] { return _property->get(Owner()); },
                                        [this](AnimatedValue shown) { _property->set(Owner(), shown); });
    _tween = Tween::FromTo(value, _from, _to, _seconds).SetEase(_ease).SetDelay(_delay).Rewind();
  }
  return *_tween;
}

}  // namespace engine
