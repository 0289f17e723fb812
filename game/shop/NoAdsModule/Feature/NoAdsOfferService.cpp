#include "game/shop/NoAdsModule/Feature/NoAdsOfferService.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void NoAdsOfferService::InitializeService() {
  _bundleKey = Model().noAdsBundleKey;
  _subscriptions.push_back(_adFreePlay.IsForever().AddListener([this](bool) { Initialize(); }, false));
  _subscriptions.push_back(_storeService.Available().AddListener([this](bool) { Initialize(); }, false));
}

void NoAdsOfferService::Initialize() {
  if (_adFreePlay.IsForever().Value()) return State().SetValue(OfferState::Collected);
  State().SetValue(IsOfferAvailable() ? OfferState::Active : OfferState::Inactive);
}

bool NoAdsOfferService::IsOfferAvailable() {
  return BaseOfferService::IsOfferAvailable() && _storeService.Available().Value() &&
         _storeService.HasStoreItem(Model().noAdsBundleKey);
}

std::string NoAdsOfferService::GetLocalizedPrice() const {
  const StoreItemPtr item = _storeService.GetStoreItem(_bundleKey);
  return item ? item->LocalizedPrice : "";
}

Task<NoAdsPurchaseProposalResult> NoAdsOfferService::TryShowPreAdPopupAndWaitForResult(CancellationToken token) {
  if (State().Value() != OfferState::Active || !Model().preAdPopupEnable || Model().preAdPopupShown)
    return CompletedTask(NoAdsPurchaseProposalResult::Skipped);
  Model().preAdPopupShown = true;
  _dataService.SaveOfferModel(Model());
  NavigationOptions options({{kNoAdsOfferTypeParameter, NoAdsOfferType::Standard}});
  return _navigation.NavigateAndWaitForAnswer(NavigationRoutes::NoAdsPurchaseProposalPopup,
                                              NoAdsPurchaseProposalResult::Cancelled, options.KeepMemory(),
                                              std::move(token));
}

}  // namespace game
