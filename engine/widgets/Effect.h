#pragma once

#include "engine/scene/Component.h"

namespace engine {

class Image;

// Plays a change over the image of its object: it dissolves, or a light passes over it.
class Effect final : public Component {
 public:
  enum class Kind { Dissolve, Shine };
  static constexpr bool kIsAttached = true;

  void Bind(Fields& fields) override;
  void OnUpdate() override;

  float Seconds() const { return _seconds; }
  // Plays it from the start. With 0 seconds the end shows at once.
  void Play();
  bool IsPlaying() const { return _isPlaying; }

 private:
  void Show(float share);

  Kind _kind = Kind::Dissolve;
  float _seconds = 1;
  float _time = 0;
  bool _isPlaying = false;

  static inline const ComponentClass<Effect> registered;
};

}  // namespace engine
