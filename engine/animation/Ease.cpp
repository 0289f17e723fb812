#include "engine/animation/Ease.h"

#include <numbers>

namespace engine {

float Eased(Ease ease, float t) {
  constexpr float overshoot = 1.70158f;  // a tenth of the way
  const float left = 1 - t;
  switch (ease) {
    case Ease::QuadOut:
      return 1 - left * left;
    case Ease::Linear:
      return t;
    case Ease::QuadIn:
      return t * t;
    case Ease::QuadInOut:
      return t < 0.5f ? 2 * t * t : 1 - 2 * left * left;
    case Ease::SineInOut:
      return (1 - std::cos(std::numbers::pi_v<float> * t)) / 2;
    case Ease::CircIn:
      return 1 - std::sqrt(std::max(0.0f, 1 - t * t));
    case Ease::BackOut:
      return 1 - left * left * ((overshoot + 1) * left - overshoot);
  }
  return t;
}

}  // namespace engine
