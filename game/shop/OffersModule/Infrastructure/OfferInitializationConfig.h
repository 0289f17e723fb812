#pragma once

#include <set>

#include "engine/scene/SceneObject.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// Which offer a screen shows below which object, and in which states.
struct OfferInitializationConfig {
  std::string offerName;
  Ref<SceneObject> container;
  std::set<OfferState> allowedStates;

  static inline const std::set<OfferState> Active = {OfferState::Active, OfferState::Ready, OfferState::Collecting,
                                                     OfferState::Collected};
  static inline const std::set<OfferState> ActiveAndNotCollected = {OfferState::Active, OfferState::Ready};
  static inline const std::set<OfferState> Any = {OfferState::Inactive, OfferState::Active, OfferState::Ready,
                                                  OfferState::Collecting, OfferState::Collected};
};

}  // namespace game
