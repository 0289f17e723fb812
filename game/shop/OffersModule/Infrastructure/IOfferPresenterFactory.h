#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// Puts offers on screens.
class IOfferPresenterFactory {
 public:
  virtual ~IOfferPresenterFactory() = default;
  // A new view below `parent` with its presenter; nothing where the offer has none for this placement.
  virtual std::shared_ptr<IOfferPresenter> CreateOfferPresenter(const std::string& offerName,
                                                                const std::string& placement,
                                                                Ref<SceneObject> parent) = 0;
  // The same, seen as the offer's own kind of presenter.
  template <std::derived_from<IOfferPresenter> T>
  std::shared_ptr<T> CreateOfferPresenter(const std::string& offerName, const std::string& placement,
                                          Ref<SceneObject> parent) {
    const auto presenter = CreateOfferPresenter(offerName, placement, std::move(parent));
    if (presenter && !dynamic_cast<T*>(presenter.get())) throw std::bad_cast();
    return std::dynamic_pointer_cast<T>(presenter);
  }
};

// The same for the one offer that it belongs to.
class IOfferPlacementPresenterFactory {
 public:
  virtual ~IOfferPlacementPresenterFactory() = default;
  virtual const std::string& OfferName() const = 0;
  virtual std::shared_ptr<IOfferPresenter> CreateOfferPresenter(const std::string& placement,
                                                                Ref<SceneObject> parent) = 0;
};

}  // namespace game
