#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/NoAdsButtonPresenters.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// Base of the buttons that sell a game without ads. That for days in the lobby names no price: its card does.
struct NoAdsButtonView : BaseOfferView {
  void Bind(Fields& fields) override {
    fields("buyButton", buyButton)("localizationTextComponent", localizationTextComponent);
    fields.Optional("priceText", priceText).Optional("specialOfferPanel", specialOfferPanel);
  }
  void SetLocalizedPrice(std::string price) {
    if (priceText) priceText->SetText(std::move(price));
  }
  void SetSpecialOfferActive(bool isActive) { specialOfferPanel->SetActive(isActive); }

  Ref<engine::Button> buyButton;
  Ref<engine::Text> priceText;
  Ref<SceneObject> specialOfferPanel;
  Ref<LocalizationTextComponent> localizationTextComponent;
};

struct BuyNoAdsOfferButtonView final : NoAdsButtonView {
  static inline const ComponentClass<BuyNoAdsOfferButtonView> registered;
};
struct BuyNoAdsTemporaryOfferStoreView final : NoAdsButtonView {
  static inline const ComponentClass<BuyNoAdsTemporaryOfferStoreView> registered;
};
struct BuyNoAdsTemporaryOfferButtonView final : NoAdsButtonView {
  void Bind(Fields& fields) override {
    NoAdsButtonView::Bind(fields);
    fields("animator", animator)("timerText", timerText);
  }
  // Turns to another face, and draws the player's eye to it.
  void TurnTo(engine::AnimationId transition) {
    animator->ResetAllTriggers();
    animator->SetTrigger(transition);
    animator->SetTrigger("WidgetFocus");
  }

  Ref<engine::Animator> animator;
  Ref<engine::Text> timerText;
  static inline const ComponentClass<BuyNoAdsTemporaryOfferButtonView> registered;
};

// Sells a game without ads for good, in the store or the lobby, for as long as that is on offer.
class BuyNoAdsOfferButtonPresenter final
    : public BaseOfferPresenter<BuyNoAdsOfferButtonView, INoAdsOfferService, IBuyNoAdsOfferButtonPresenter> {
 public:
  BuyNoAdsOfferButtonPresenter(IL12& l12, IPopupFeedback& feedback) : _l12(l12), _feedback(feedback) {}

  void SetPlacement(PurchasePlacement placement) override { _placement = placement; }

 protected:
  void Initialize() override;

 private:
  IL12& _l12;
  IPopupFeedback& _feedback;
  PurchasePlacement _placement = PurchasePlacement::LobbyStore;
};

// Sells days without ads in the store, at once.
class BuyNoAdsTemporaryOfferStorePresenter final
    : public BaseOfferPresenter<BuyNoAdsTemporaryOfferStoreView, INoAdsTemporaryOfferService,
                                IBuyNoAdsTemporaryOfferStorePresenter> {
 public:
  BuyNoAdsTemporaryOfferStorePresenter(IL12& l12, IPopupFeedback& feedback) : _l12(l12), _feedback(feedback) {}

  void SetPlacement(PurchasePlacement placement) override { _placement = placement; }

 protected:
  void Initialize() override;

 private:
  void Update();

  IL12& _l12;
  IPopupFeedback& _feedback;
  PurchasePlacement _placement = PurchasePlacement::LobbyStore;
};

// The same days in the lobby: a tap opens their card. Once they are bought the button tells how long they last.
class BuyNoAdsTemporaryOfferButtonPresenter final
    : public BaseOfferPresenter<BuyNoAdsTemporaryOfferButtonView, INoAdsTemporaryOfferService,
                                IBuyNoAdsTemporaryOfferButtonPresenter> {
 public:
  BuyNoAdsTemporaryOfferButtonPresenter(IL12& l12, IPopupFeedback& feedback) : _l12(l12), _feedback(feedback) {}

 protected:
  void Initialize() override;

 private:
  // The player is thanked for so long before the button turns.
  static constexpr double kShowSuccessPurchaseAnimationTime = 3;

  void Localize();
  void ShowAtOnce(OfferState state);
  void OnStateChanged(OfferState state);
  void ShowOfferType();
  Task<> TurnToTimer(CancellationToken token);
  Task<> Propose(CancellationToken token);

  IL12& _l12;
  IPopupFeedback& _feedback;
  bool _isProposing = false;
};

}  // namespace game
