#include "game/lobby/Lobby/Feature/Widgets/JourneyOffersPresenter.h"

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/shop/NoAdsModule/Infrastructure/NoAdsButtonPresenters.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

void JourneyOffersPresenter::Initialize(const std::vector<OfferInitializationConfig>& configs,
                                        const std::string& placement) {
  _lobbyOfferActions.RegisterActions();
  for (const OfferInitializationConfig& config : configs) {
    if (!config.allowedStates.contains(_offerManager.GetOfferState(config.offerName))) continue;
    const auto presenter = _offerPresenterFactory.CreateOfferPresenter(config.offerName, placement, config.container);
    if (presenter) _offerPresenters.emplace(config.offerName, presenter);
  }
  if (const auto noAds =
          IJourneyOffersPresenter::GetOfferPresenter<IBuyNoAdsOfferButtonPresenter>(OfferNames::NoAdsOffer))
    noAds->SetPlacement(PurchasePlacement::LobbyButton);
}

std::shared_ptr<IOfferPresenter> JourneyOffersPresenter::GetOfferPresenter(const std::string& offerName) const {
  return OrEmpty(Find(_offerPresenters, offerName));
}

Ref<SceneObject> JourneyOffersPresenter::GetOfferContainer(const std::string& offerName) const {
  const auto presenter = GetOfferPresenter(offerName);
  return presenter ? presenter->ViewTransform() : nullptr;
}

void JourneyOffersPresenter::Dispose() {
  for (const auto& [name, presenter] : std::exchange(_offerPresenters, {})) presenter->Dispose();
}

}  // namespace game
