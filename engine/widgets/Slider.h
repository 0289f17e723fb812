#pragma once

#include "engine/draw/Looks.h"
#include "engine/scene/Component.h"

namespace engine {

// A bar that shows how much of something there is.
class Slider final : public Component {
 public:
  void Bind(Fields& fields) override;
  void Draw(Painter& painter) override;

  // From 0 to Max.
  float Value() const { return _value; }
  void SetValue(float value);
  float Max() const { return _max; }
  void SetMax(float max);

 private:
  const Look* _look = nullptr;
  const Look* _bar = nullptr;
  float _value = 0;
  float _max = 1;

  static inline const ComponentClass<Slider> registered;
};

}  // namespace engine
