#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// A button that gives the level up. Its first tap only explains; a tap on it while the hint shows confirms.
class GameplaySkipLevelPanelView final : public Component {
 public:
  Event<> HintOpened;

  Task<bool> WaitSkipButtonClick(CancellationToken token) { return _skip.Wait(std::move(token)); }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override { _skip.Cancel(); }

 private:
  void OnSkipButtonClicked();
  void OnHintInteracted();

  Ref<engine::Button> skipButton;
  Ref<InteractiveHintView> interactiveHintView;
  Ref<LocalizationTextComponent> localizationTextComponent;

  std::optional<float> _hintHiddenAt;
  PlayerInput<bool> _skip;
  Subscription _clicked;
  Subscription _interacted;

  static inline const ComponentClass<GameplaySkipLevelPanelView> registered;
};

}  // namespace game
