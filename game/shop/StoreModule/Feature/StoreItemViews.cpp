#include "game/shop/StoreModule/Feature/StoreItemViews.h"

#include "engine/templates/Template.h"

namespace game {

void BaseStoreItemView::Bind(Fields& fields) { fields("buyButton", buyButton); }

void BaseStoreItemView::OnEnable() {
  _clicked = buyButton->Clicked.Subscribe([this] { BuyButtonClicked.Raise(*this); });
}

void BoosterStoreItemView::Bind(Fields& fields) {
  BaseStoreItemView::Bind(fields);
  fields("priceText", priceText)("labelText", labelText)("iconImage", iconImage);
  fields("popularPanel", popularPanel)("bestValuePanel", bestValuePanel);
  fields("localizationTextComponent", localizationTextComponent);
}

void BoosterStoreItemView::ShowBestValuePanel() {
  bestValuePanel->SetActive(true);
  buyButton->SetLook(engine::Looks::Get("buy-best"));
}

}  // namespace game
