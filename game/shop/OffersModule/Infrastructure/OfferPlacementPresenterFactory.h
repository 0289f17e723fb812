#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferPresenterFactory.h"

namespace game {

// How an offer is shown at one placement.
struct OfferPlacementConfig {
  std::string placement;
  std::string prefab;  // the key of the view's template
  std::shared_ptr<IOfferPresenter> (*createPresenter)(engine::Container& container);
};

class OfferPlacementPresenterFactory final : public IOfferPlacementPresenterFactory {
 public:
  // Two configs for one placement are refused.
  OfferPlacementPresenterFactory(engine::Container& container, std::string offerName, IOfferService& service,
                                 const std::vector<OfferPlacementConfig>& configs);

  const std::string& OfferName() const override { return _offerName; }
  std::shared_ptr<IOfferPresenter> CreateOfferPresenter(const std::string& placement, Ref<SceneObject> parent) override;

 private:
  engine::Container& _container;
  const std::string _offerName;
  IOfferService& _service;
  std::map<std::string, OfferPlacementConfig> _configs;
};

}  // namespace game
