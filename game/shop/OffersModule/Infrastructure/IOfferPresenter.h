#pragma once

#include "engine/scene/SceneObject.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// Base of what shows an offer on a screen.
class BaseOfferView : public Component {
 public:
  Ref<SceneObject> Transform() const { return Owner(); }
};

// Shows an offer at one place. Whoever asked for it disposes it; the view goes with its screen.
class IOfferPresenter {
 public:
  virtual ~IOfferPresenter() = default;
  virtual const std::string& OfferName() const = 0;
  virtual Ref<SceneObject> ViewTransform() const = 0;
  virtual void Initialize(IOfferService& service, Ref<BaseOfferView> view) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
