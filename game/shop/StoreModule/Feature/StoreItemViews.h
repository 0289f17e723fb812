#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

namespace game {

// An item in the store.
class BaseStoreItemView : public engine::Component {
 public:
  engine::Event<BaseStoreItemView&> BuyButtonClicked;

  void DestroyView() { Owner().Destroy(); }

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked.Unsubscribe(); }

 protected:
  engine::Ref<engine::Button> buyButton;

 private:
  engine::Subscription _clicked;
};

// A pack of boosters. The badges may be missing, and begin hidden.
class BoosterStoreItemView final : public BaseStoreItemView {
 public:
  void SetPriceText(std::string text) { priceText->SetText(std::move(text)); }
  void SetLabelText(std::string text) { labelText->SetText(std::move(text)); }
  void SetIconImage(const engine::Asset<engine::Sprite>& icon) { iconImage->SetSprite(icon); }
  void ShowPopularPanel() { popularPanel->SetActive(true); }
  // It also has the one strong button.
  void ShowBestValuePanel();
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Text> priceText, labelText;
  engine::Ref<engine::Image> iconImage;
  engine::Ref<engine::SceneObject> popularPanel, bestValuePanel;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;

  static inline const engine::ComponentClass<BoosterStoreItemView> registered;
};

}  // namespace game
