#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// A button that gives the level up. Its first tap only explains; a tap on it while the hint shows confirms.
class GameplaySkipLevelPanelView final : public engine::Component {
 public:
  engine::Event<> HintOpened;

  engine::Task<bool> WaitSkipButtonClick(engine::CancellationToken token) { return _skip.Wait(std::move(token)); }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override { _skip.Cancel(); }

 private:
  void OnSkipButtonClicked();
  void OnHintInteracted();

  engine::Ref<engine::Button> skipButton;
  engine::Ref<InteractiveHintView> interactiveHintView;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;

  std::optional<float> _hintHiddenAt;
  PlayerInput<bool> _skip;
  engine::Subscription _clicked;
  engine::Subscription _interacted;

  static inline const engine::ComponentClass<GameplaySkipLevelPanelView> registered;
};

}  // namespace game
