#pragma once

#include "engine/core/Vector2.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// The tournament's card in the lobby.
class ITournamentWidgetPresenter : public IOfferPresenter {
 public:
  virtual engine::Vector2 HeaderTransformPosition() const = 0;
  virtual Task<> UnlockOfferAsync(CancellationToken token) = 0;
  // As if the player had tapped it.
  virtual void SimulateButtonClick() = 0;
};

}  // namespace game
