#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferPopups.h"

#include <fmt/format.h>

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferConstants.h"
#include "game/levels/LevelRewardModule/Infrastructure/InventoryItemPrefabsCollection.h"

namespace game {

using Constants = HolidayEventOfferConstants;

void HolidayEventOfferView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("timer", timer)("price", price)("closeButton", closeButton)("buyButton", buyButton);
  fields("rewardsSpawnContainer", rewardsSpawnContainer);
  fields.Optional("oldPriceText", oldPriceText).Optional("discountText", discountText);
}

BaseHolidayEventOfferPresenter::BaseHolidayEventOfferPresenter(PopupServices& services,
                                                               HolidayOfferPopupServices& offerServices,
                                                               std::string prefab)
    : RemoteResourcePopup(
          services, offerServices.groups,
          PopupStyle{std::move(prefab), AudioSoundParams::StoreOpen, VibrationPattern::None}.IgnoringFirstTaps()),
      _offerServices(offerServices) {}

std::string BaseHolidayEventOfferPresenter::RemoteResourcesGroup() const {
  return _offerServices.offers.RemoteResourcesGroupId();
}

int64_t BaseHolidayEventOfferPresenter::SecondsLeft() const {
  return _offer->EndTime() - _offerServices.clock.UnixNow();
}

void BaseHolidayEventOfferPresenter::Prepare(HolidayEventOfferView& view) {
  _offer = Parameter(kHolidayOfferParameter);
  if (!_offer || SecondsLeft() < 0) return Close();
  const StoreItemPtr item = _offerServices.store.GetStoreItem(_offer->Config().bundleKey);
  if (!item) {
    Log::Error("Product with bundle key {} not found", _offer->Config().bundleKey);
    return Close();
  }
  _offerServices.analytics.SendOfferShown(*_offer, Parameter(kOpenOfferReasonParameter));
  ShowRewards(view, *item);
  ShowPrices(view, *item);
  OnTap(view.buyButton, [this] { Buy(OpenToken()).Forget(); });
  UntilClose(view.closeButton->Clicked.Subscribe([this] {
    _offerServices.analytics.SendOfferAction(*_offer, OfferAction::Decline);
    Services().feedback.Play(AudioSoundParams::StoreShelfClose, VibrationPattern::Selection);
    Close();
  }));
}

void BaseHolidayEventOfferPresenter::ShowRewards(HolidayEventOfferView& view, const StoreItem& item) {
  const auto templates = _offerServices.groups.GetGroup(RemoteResourcesGroup())
                             .GetPreloadedAsset<InventoryItemPrefabsCollection>(
                                 Constants::OfferInventoryItemPrefabsCollectionResourceName);
  if (!templates) return;
  for (const RewardDto& reward : item.ProductRewards)
    CreateRewardView(templates->PrefabOf(reward.id), reward.amount, Services().l12, _offerServices.container,
                     view.rewardsSpawnContainer);
}

void BaseHolidayEventOfferPresenter::ShowPrices(HolidayEventOfferView& view, const StoreItem& item) {
  view.price->SetText(item.LocalizedPrice);
  const int discount = _offer->Config().discount;
  if (view.discountText) view.discountText->SetText(fmt::format("{}%", discount));
  if (!view.oldPriceText) return;
  const double price = _offerServices.purchases.GetProductPrice(item.ProductId);
  const std::string symbol = _offerServices.purchases.GetProductCurrencySymbol(item.ProductId).value_or("");
  view.oldPriceText->SetText(fmt::format("{} {:.2f}", symbol, price + price * discount / 100));
}

Task<> BaseHolidayEventOfferPresenter::Run(CancellationToken token) {
  for (int64_t left = SecondsLeft(); left >= 0 || _isBuying; left = SecondsLeft()) {
    PopupView()->timer->SetText(ToShortTimeFormat(std::max<int64_t>(0, left), Services().l12));
    co_await engine::Delay(1, token);
  }
  Close();
}

Task<> BaseHolidayEventOfferPresenter::Buy(CancellationToken token) {
  const Turn turn(_isBuying);
  if (!turn) co_return;
  _offerServices.analytics.SendOfferAction(*_offer, OfferAction::Accept);
  const bool isBought = co_await _offerServices.offers.TryBuyOfferAsync(_offer, token);
  if (isBought) Close();
}

HolidayEventFirstOfferPresenter::HolidayEventFirstOfferPresenter(PopupServices& services,
                                                                 HolidayOfferPopupServices& offerServices)
    : BaseHolidayEventOfferPresenter(services, offerServices, Constants::OfferPopup1) {}
HolidayEventBestDealOfferPresenter::HolidayEventBestDealOfferPresenter(PopupServices& services,
                                                                       HolidayOfferPopupServices& offerServices)
    : BaseHolidayEventOfferPresenter(services, offerServices, Constants::OfferPopup2) {}
HolidayEventLastChanceOfferPresenter::HolidayEventLastChanceOfferPresenter(PopupServices& services,
                                                                           HolidayOfferPopupServices& offerServices)
    : BaseHolidayEventOfferPresenter(services, offerServices, Constants::OfferPopup3) {}

}  // namespace game
