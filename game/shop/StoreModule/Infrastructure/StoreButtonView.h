#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/shop/StoreModule/Infrastructure/PurchasePlacement.h"

namespace game {

// The way into the store, with a badge when a gift waits there.
class StoreButtonView final : public Component {
 public:
  Event<> ButtonCLicked;

  PurchasePlacement Placement() const { return placement; }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationComponent; }

  void Show() { buttonContainer->SetActive(true); }
  void Hide() { buttonContainer->SetActive(false); }
  bool IsShown() const { return buttonContainer->ActiveInHierarchy(); }
  void ShowTimerGiftBadge() { SetBadge(true); }
  void HideTimerGiftBadge() { SetBadge(false); }
  // As if the player had tapped it.
  void ClickButton();
  engine::Vector2 GetButtonPosition() const;

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked.Unsubscribe(); }

 private:
  void SetBadge(bool isOn) {
    if (timerGiftBadgeContainer) timerGiftBadgeContainer->SetActive(isOn);
  }

  PurchasePlacement placement = PurchasePlacement::LobbyStore;
  Ref<SceneObject> buttonContainer, timerGiftBadgeContainer;  // there may be no badge
  Ref<engine::Button> button;
  Ref<LocalizationTextComponent> localizationComponent;
  Subscription _clicked;

  static inline const ComponentClass<StoreButtonView> registered;
};

}  // namespace game
