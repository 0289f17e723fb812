#pragma once

#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/levels/LevelRewardModule/Infrastructure/IInventoryItemPrefabProvider.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/shop/StoreModule/Feature/StoreItemResourceProvider.h"

namespace game {

struct StorePurchaseLoadingPopupView final : PopupView {
  static inline const ComponentClass<StorePurchaseLoadingPopupView> registered;
};

// Stands there while the platform's store takes the money. Whoever opened it closes it.
class StorePurchaseLoadingPopupPresenter final : public Popup<StorePurchaseLoadingPopupView> {
 public:
  explicit StorePurchaseLoadingPopupPresenter(PopupServices& services)
      : Popup(services, {"Popups/StorePurchaseLoadingPopup", ""}) {}
};

// Base of the popups that tell how a purchase ended, and then go by themselves.
template <class View>
class PurchaseResultPopup : public Popup<View> {
 protected:
  PurchaseResultPopup(PopupServices& services, std::string prefab) : Popup<View>(services, {std::move(prefab), ""}) {}

  StoreItemPtr Item() const { return this->Parameter(kStoreItemParameter); }
  bool IsSuccess() const { return this->Parameter(kPurchaseResultParameter) == PurchaseResult::Complete; }
  virtual engine::AnimationId SuccessTrigger() const { return "SuccessPurchase"; }

  Task<> AfterInit() override {
    co_await Popup<View>::AfterInit();
    if (this->IsClosing()) co_return;  // with its scene
    if (IsSuccess())
      this->Services().feedback.Play(AudioSoundParams::StorePurchaseSuccessful, VibrationPattern::Success);
    else
      this->Services().feedback.Play(AudioSoundParams::StorePurchaseFailed, VibrationPattern::Failure);
    const engine::AnimationId trigger = IsSuccess() ? SuccessTrigger() : engine::AnimationId("FailedPurchase");
    co_await engine::Quiet(
        AnimatorHelpers::PlayTriggerAwaitEnd(this->PopupView()->animator, trigger, this->OpenToken()));
    this->Close();
  }
};

struct StorePurchaseStatusPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("iconImage", iconImage)("countText", countText)("productText", productText);
  }

  Ref<engine::Image> iconImage;
  Ref<engine::Text> countText, productText;
  static inline const ComponentClass<StorePurchaseStatusPopupView> registered;
};

class StorePurchaseStatusPopupPresenter final : public PurchaseResultPopup<StorePurchaseStatusPopupView> {
 public:
  StorePurchaseStatusPopupPresenter(PopupServices& services, StoreItemResourceProvider& resources)
      : PurchaseResultPopup(services, "Popups/StorePurchaseStatusPopup"), _resources(resources) {}

 protected:
  void Prepare(StorePurchaseStatusPopupView& view) override;
  engine::AnimationId SuccessTrigger() const override;

 private:
  StoreItemResourceProvider& _resources;
};

struct StorePurchaseMultipleStatusPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("rewardsContainerTransform", rewardsContainerTransform);
  }

  Ref<SceneObject> rewardsContainerTransform;
  static inline const ComponentClass<StorePurchaseMultipleStatusPopupView> registered;
};

// The same for a bundle of several things.
class StorePurchaseMultipleStatusPopupPresenter final
    : public PurchaseResultPopup<StorePurchaseMultipleStatusPopupView> {
 public:
  StorePurchaseMultipleStatusPopupPresenter(PopupServices& services, IInventoryItemPrefabProvider& items,
                                            engine::Container& container)
      : PurchaseResultPopup(services, "Popups/StorePurchaseMultipleStatusPopup"),
        _items(items),
        _container(container) {}

 protected:
  void Prepare(StorePurchaseMultipleStatusPopupView& view) override;

 private:
  IInventoryItemPrefabProvider& _items;
  engine::Container& _container;
};

struct StorePurchaseDeferredPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("supportButton", supportButton)("continueButton", continueButton);
  }

  Ref<engine::Button> supportButton, continueButton;
  static inline const ComponentClass<StorePurchaseDeferredPopupView> registered;
};

// The payment is pending: the player can go on.
class StorePurchaseDeferredPopupPresenter final : public Popup<StorePurchaseDeferredPopupView> {
 public:
  static constexpr char Placement[] = "purchase deferred popup";

  StorePurchaseDeferredPopupPresenter(PopupServices& services, ISupportRequestSender& supportRequestSender)
      : Popup(services, {"Popups/StorePurchaseDeferredPopup"}), _supportRequestSender(supportRequestSender) {}

 protected:
  void Prepare(StorePurchaseDeferredPopupView& view) override {
    OnTap(view.continueButton, [this] { Close(); });
    OnTap(view.supportButton, [this] { _supportRequestSender.SendSupportRequest(Placement); });
  }

 private:
  ISupportRequestSender& _supportRequestSender;
};

}  // namespace game
