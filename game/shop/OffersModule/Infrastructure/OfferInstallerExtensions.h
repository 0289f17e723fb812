#pragma once

#include "game/base/Core/Infrastructure/Module.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferPlacementPresenterFactory.h"

namespace game {

// Registers an offer from the installer of its module:
//   CreateOffer(module, OfferNames::TimerGiftOffer)
//       .WithService<ITimerGiftOfferService, TimerGiftOfferService>()
//       .WithDataService<TimerGiftOfferDataService, TimerGiftOfferDataService>()
//       .WithPlacement<StoreTimerGiftOfferPresenter>(OfferPlacements::Store, "Store/TimerGiftOffer")
//       .Bind();
class OfferBuilder {
 public:
  OfferBuilder(Module& module, std::string offerName) : _module(module), _offerName(std::move(offerName)) {}

  // `More` are further interfaces of the class that others ask for.
  template <std::derived_from<IOfferService> TServiceBase, std::derived_from<TServiceBase> TService, class... More>
  OfferBuilder& WithService() {
    if constexpr (std::derived_from<TService, engine::IDisposable>)
      _module.Share<TServiceBase, IOfferService, engine::IDisposable, More...>().template To<TService>().AsSingle();
    else
      _module.Share<TServiceBase, IOfferService, More...>().template To<TService>().AsSingle();
    _resolveService = [](engine::Container& container) -> IOfferService& { return container.Resolve<TServiceBase>(); };
    return *this;
  }
  template <std::derived_from<IOfferDataService> TDataService, class... More>
  OfferBuilder& WithDataService() {
    _module.Share<IOfferDataService, More...>().template To<TDataService>().AsSingle();
    return *this;
  }
  // Once for each placement, with the key of the view's template.
  template <std::derived_from<IOfferPresenter> TPresenter>
  OfferBuilder& WithPlacement(std::string placement, std::string prefab) {
    _placements.push_back(
        {std::move(placement), std::move(prefab), [](engine::Container& container) -> std::shared_ptr<IOfferPresenter> {
           return container.Create<TPresenter>();
         }});
    return *this;
  }
  void Bind() {
    _module.Share<IOfferPlacementPresenterFactory>()
        .ToFactory([name = _offerName, resolve = _resolveService, placements = _placements](engine::Container& module) {
          return std::make_shared<OfferPlacementPresenterFactory>(module, name, resolve(module), placements);
        })
        .AsCached();
  }

 private:
  Module& _module;
  const std::string _offerName;
  IOfferService& (*_resolveService)(engine::Container& container) = nullptr;
  std::vector<OfferPlacementConfig> _placements;
};

inline OfferBuilder CreateOffer(Module& module, std::string offerName) { return {module, std::move(offerName)}; }

}  // namespace game
