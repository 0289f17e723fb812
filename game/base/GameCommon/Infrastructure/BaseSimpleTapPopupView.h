#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A popup that shows itself, and hides when its close button is tapped. Its animator knows "Show" and "Hidden".
class BaseSimpleTapPopupView : public engine::Component {
 public:
  // End with the animation.
  engine::Task<> ShowAsync(engine::CancellationToken token = {});
  engine::Task<> HideAsync(engine::CancellationToken token = {});
  // Ends with the next tap on the close button.
  engine::Task<> WaitForClose(engine::CancellationToken token = {});

  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Button> closeButton;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;
};

}  // namespace game
