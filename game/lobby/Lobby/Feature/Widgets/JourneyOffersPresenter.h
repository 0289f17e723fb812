#pragma once

#include "game/lobby/Lobby/Feature/Actions/LobbyOfferActions.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenterFactory.h"

namespace game {

class JourneyOffersPresenter final : public IJourneyOffersPresenter {
 public:
  JourneyOffersPresenter(IOfferPresenterFactory& offerPresenterFactory, IOfferManager& offerManager,
                         LobbyOfferActions& lobbyOfferActions)
      : _offerPresenterFactory(offerPresenterFactory),
        _offerManager(offerManager),
        _lobbyOfferActions(lobbyOfferActions) {}

  void Initialize(const std::vector<OfferInitializationConfig>& configs, const std::string& placement) override;
  Ref<SceneObject> GetOfferContainer(const std::string& offerName) const override;
  std::shared_ptr<IOfferPresenter> GetOfferPresenter(const std::string& offerName) const override;
  void Dispose() override;

 private:
  IOfferPresenterFactory& _offerPresenterFactory;
  IOfferManager& _offerManager;
  LobbyOfferActions& _lobbyOfferActions;
  std::map<std::string, std::shared_ptr<IOfferPresenter>> _offerPresenters;
};

}  // namespace game
