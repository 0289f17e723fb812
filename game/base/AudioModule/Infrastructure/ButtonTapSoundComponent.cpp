#include "game/base/AudioModule/Infrastructure/ButtonTapSoundComponent.h"

#include "engine/templates/Template.h"

namespace game {

void ButtonTapSoundComponent::Bind(Fields& fields) { fields("button", button)("clip", clip); }

void ButtonTapSoundComponent::Inject(engine::Container& container) {
  audioManager = &container.Resolve<IAudioManager>();
}

void ButtonTapSoundComponent::OnStart() {
  _clicked = button->Clicked.Subscribe([this] { audioManager->PlaySound(clip); });
}

}  // namespace game
