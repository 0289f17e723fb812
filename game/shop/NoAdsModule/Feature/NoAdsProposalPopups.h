#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferAnalytics.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"

namespace game {

struct NoAdsProposalView : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("priceText", priceText)("buyButton", buyButton)("continueButton", continueButton);
  }

  Ref<engine::Text> priceText;
  Ref<engine::Button> buyButton, continueButton;
};

struct NoAdsPurchaseProposalPopupView final : NoAdsProposalView {
  static inline const ComponentClass<NoAdsPurchaseProposalPopupView> registered;
};
struct NoAdsTemporaryPurchaseProposalPopupView final : NoAdsProposalView {
  static inline const ComponentClass<NoAdsTemporaryPurchaseProposalPopupView> registered;
};
struct NoAdsTemporarySpecialOfferPurchaseProposalPopupView final : NoAdsProposalView {
  void Bind(Fields& fields) override {
    NoAdsProposalView::Bind(fields);
    fields("timerText", timerText);
  }

  Ref<engine::Text> timerText;
  static inline const ComponentClass<NoAdsTemporarySpecialOfferPurchaseProposalPopupView> registered;
};

// Base of the cards that sell a game without ads, around one or from the lobby. After a failed purchase the player can
// try again or go on.
template <std::derived_from<NoAdsProposalView> View>
class NoAdsProposalPopup : public Popup<View, NoAdsPurchaseProposalResult> {
 protected:
  NoAdsProposalPopup(PopupServices& services, std::string prefab, INoAdsOfferAnalytics& analytics,
                     PurchasePlacement usualPlacement = PurchasePlacement::LobbyStore)
      : Popup<View, NoAdsPurchaseProposalResult>(services, PopupStyle{std::move(prefab)}.IgnoringFirstTaps()),
        _analytics(analytics),
        _usualPlacement(usualPlacement) {}

  virtual std::string Price() = 0;
  virtual Task<PurchaseResult> Buy(CancellationToken token) = 0;

  void Prepare(View& view) override {
    view.priceText->SetText(Price());
    this->OnTap(view.buyButton, [this] { TryToBuy().Forget(); });
    this->OnTap(view.continueButton, [this] {
      if (!_isBuying) Answer(NoAdsPurchaseProposalResult::Cancelled);
    });
    const Reports reports = FindReports();
    (_analytics.*reports.shown)(Type());
  }
  PurchasePlacement Placement() const { return this->Parameter(kPurchasePlacementParameter, _usualPlacement); }

 private:
  // How analytics hears of a card at its placement.
  struct Reports {
    void (INoAdsOfferAnalytics::*shown)(NoAdsOfferType);
    void (INoAdsOfferAnalytics::*action)(NoAdsOfferType, NoAdsPurchaseProposalResult);
  };
  Reports FindReports() const {
    using To = INoAdsOfferAnalytics;
    switch (Placement()) {
      case PurchasePlacement::PreAdPopup:
        return {&To::SendPreInterPopupShownEvent, &To::SendPreInterPopupActionEvent};
      case PurchasePlacement::AfterAdPopup:
        return {&To::SendAfterInterPopupShownEvent, &To::SendAfterInterPopupActionEvent};
      default:
        return {&To::SendOfferPopupShownEvent, &To::SendOfferPopupActionEvent};
    }
  }

  NoAdsOfferType Type() const { return this->Parameter(kNoAdsOfferTypeParameter); }
  Task<> TryToBuy() {
    const Turn turn(_isBuying);
    if (!turn) co_return;
    const PurchaseResult result = co_await Buy(this->OpenToken());
    if (result != PurchaseResult::Error) Answer(NoAdsPurchaseProposalResult::Purchased);
  }
  void Answer(NoAdsPurchaseProposalResult result) {
    if (this->IsClosing()) return;
    const Reports reports = FindReports();
    (_analytics.*reports.action)(Type(), result);
    this->Close(result);
  }

  INoAdsOfferAnalytics& _analytics;
  const PurchasePlacement _usualPlacement;
  bool _isBuying = false;
};

// Sells a game without ads, for good.
class NoAdsPurchaseProposalPopupPresenter final : public NoAdsProposalPopup<NoAdsPurchaseProposalPopupView> {
 public:
  NoAdsPurchaseProposalPopupPresenter(PopupServices& services, INoAdsOfferService& offer,
                                      INoAdsOfferAnalytics& analytics)
      : NoAdsProposalPopup(services, "Popups/NoAdsPurchaseProposalPopup", analytics, PurchasePlacement::PreAdPopup),
        _offer(offer) {}

 protected:
  std::string Price() override { return _offer.GetLocalizedPrice(); }
  Task<PurchaseResult> Buy(CancellationToken token) override {
    return _offer.TryBuyNoAdsOffer(PurchasePlacement::PreAdPopup, std::move(token));
  }

 private:
  INoAdsOfferService& _offer;
};

// Sells some days without ads.
class NoAdsTemporaryPurchaseProposalPopupPresenter final
    : public NoAdsProposalPopup<NoAdsTemporaryPurchaseProposalPopupView> {
 public:
  NoAdsTemporaryPurchaseProposalPopupPresenter(PopupServices& services, INoAdsTemporaryOfferService& offer,
                                               INoAdsOfferAnalytics& analytics)
      : NoAdsProposalPopup(services, "Popups/NoAdsTemporaryPurchaseProposalPopup", analytics), _offer(offer) {}

 protected:
  std::string Price() override { return _offer.GetLocalizedStandardPrice(); }
  Task<PurchaseResult> Buy(CancellationToken token) override {
    return _offer.TryBuyTemporaryBasicNoAds(Placement(), std::move(token));
  }
  void Prepare(NoAdsTemporaryPurchaseProposalPopupView& view) override {
    view.localizationTextComponent->Localize(
        Services().l12, LocalizationArgs{{"DAYS", std::to_string(_offer.GetOfferDays(NoAdsOfferType::Standard))}});
    NoAdsProposalPopup::Prepare(view);
  }

 private:
  INoAdsTemporaryOfferService& _offer;
};

// Sells the days of the special offer, with some as a gift and the time that is left for it.
class NoAdsTemporarySpecialOfferPurchaseProposalPopupPresenter final
    : public NoAdsProposalPopup<NoAdsTemporarySpecialOfferPurchaseProposalPopupView> {
 public:
  NoAdsTemporarySpecialOfferPurchaseProposalPopupPresenter(PopupServices& services, INoAdsTemporaryOfferService& offer,
                                                           INoAdsOfferAnalytics& analytics)
      : NoAdsProposalPopup(services, "Popups/NoAdsTemporaryOfferPurchaseProposalPopup", analytics), _offer(offer) {}

 protected:
  std::string Price() override { return _offer.GetLocalizedSpecialOfferPrice(); }
  Task<PurchaseResult> Buy(CancellationToken token) override {
    return _offer.TryBuyTemporarySpecialOfferNoAds(Placement(), std::move(token));
  }
  void Prepare(NoAdsTemporarySpecialOfferPurchaseProposalPopupView& view) override {
    view.localizationTextComponent->Localize(
        Services().l12, LocalizationArgs{{"DAYS", std::to_string(_offer.GetOfferDays(NoAdsOfferType::Standard))},
                                         {"OFFER_DAYS", std::to_string(_offer.GetOfferDays(NoAdsOfferType::Special))}});
    NoAdsProposalPopup::Prepare(view);
    UntilClose(_offer.SpecialOfferTimeLeft().AddListener(
        [this, text = view.timerText](int64_t seconds) { text->SetText(ToDateTimeFormat(seconds, Services().l12)); }));
  }

 private:
  INoAdsTemporaryOfferService& _offer;
};

}  // namespace game
