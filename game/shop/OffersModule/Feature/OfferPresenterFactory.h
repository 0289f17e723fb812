#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenterFactory.h"

namespace game {

class OfferPresenterFactory final : public IOfferPresenterFactory {
 public:
  OfferPresenterFactory(std::vector<IOfferPlacementPresenterFactory*> factories, ILogService& logService);

  using IOfferPresenterFactory::CreateOfferPresenter;
  std::shared_ptr<IOfferPresenter> CreateOfferPresenter(const std::string& offerName, const std::string& placement,
                                                        Ref<SceneObject> parent) override;

 private:
  std::map<std::string, IOfferPlacementPresenterFactory*> _factories;
  ILogService& _logService;
};

}  // namespace game
