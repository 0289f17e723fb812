#pragma once

#include "engine/widgets/Button.h"
#include "game/base/AudioModule/Infrastructure/IAudioManager.h"

namespace game {

// Gives a button a sound of its own.
class ButtonTapSoundComponent final : public engine::Component {
 public:
  static constexpr bool kIsAttached = true;

  void Bind(engine::Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnStart() override;

 private:
  IAudioManager* audioManager = nullptr;
  engine::Ref<engine::Button> button;
  engine::Asset<engine::AudioClip> clip;
  engine::Subscription _clicked;

  static inline const engine::ComponentClass<ButtonTapSoundComponent> registered;
};

}  // namespace game
