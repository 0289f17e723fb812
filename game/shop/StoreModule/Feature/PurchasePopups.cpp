#include "game/shop/StoreModule/Feature/PurchasePopups.h"

namespace game {

void StorePurchaseStatusPopupPresenter::Prepare(StorePurchaseStatusPopupView& view) {
  const StoreItemPtr item = Item();
  view.iconImage->SetSprite(_resources.GetResultPopupIcon(item->IconType));
  view.iconImage->SetNativeSize();
  const bool isNamed = IsSuccess() && item->ItemType == StoreItemType::NoAdsTemporary;
  const std::string amount = std::to_string(item->LabelParam);
  if (isNamed) view.productText->SetText(Services().l12.Format(item->LabelText, {amount}).value_or(""));
  view.countText->SetText(amount);
  view.productText->Owner().SetActive(isNamed);
  view.countText->Owner().SetActive(!isNamed && item->LabelParam > 0);
}

engine::AnimationId StorePurchaseStatusPopupPresenter::SuccessTrigger() const {
  return Item()->ItemType == StoreItemType::NoAdsTemporary ? "NoAdsTemporaryPurchase" : "SuccessPurchase";
}

void StorePurchaseMultipleStatusPopupPresenter::Prepare(StorePurchaseMultipleStatusPopupView& view) {
  for (const RewardDto& reward : Item()->ProductRewards)
    CreateRewardView(_items.GetItemPrefab(reward.id), reward.amount, Services().l12, _container,
                     view.rewardsContainerTransform);
}

}  // namespace game
