#pragma once

#include "engine/widgets/Button.h"
#include "game/base/AudioModule/Infrastructure/IAudioManager.h"

namespace game {

// Gives a button a sound of its own.
class ButtonTapSoundComponent final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  void Bind(Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnStart() override;

 private:
  IAudioManager* audioManager = nullptr;
  Ref<engine::Button> button;
  Asset<engine::AudioClip> clip;
  Subscription _clicked;

  static inline const ComponentClass<ButtonTapSoundComponent> registered;
};

}  // namespace game
