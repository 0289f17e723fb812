#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// An item in the store.
class BaseStoreItemView : public Component {
 public:
  Event<BaseStoreItemView&> BuyButtonClicked;

  void DestroyView() { Owner().Destroy(); }

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked.Unsubscribe(); }

 protected:
  Ref<engine::Button> buyButton;

 private:
  Subscription _clicked;
};

// A pack of boosters. The badges may be missing, and begin hidden.
class BoosterStoreItemView final : public BaseStoreItemView {
 public:
  void SetPriceText(std::string text) { priceText->SetText(std::move(text)); }
  void SetLabelText(std::string text) { labelText->SetText(std::move(text)); }
  void SetIconImage(const Asset<engine::Sprite>& icon) { iconImage->SetSprite(icon); }
  void ShowPopularPanel() { popularPanel->SetActive(true); }
  // It also has the one strong button.
  void ShowBestValuePanel();
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> priceText, labelText;
  Ref<engine::Image> iconImage;
  Ref<SceneObject> popularPanel, bestValuePanel;
  Ref<LocalizationTextComponent> localizationTextComponent;

  static inline const ComponentClass<BoosterStoreItemView> registered;
};

}  // namespace game
