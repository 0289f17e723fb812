#pragma once

#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"

namespace game {

enum class OfferState {
  Inactive = 0,    // not open yet, switched off or over
  Active = 1,      // runs and can be shown
  Ready = 2,       // has something for the player to take
  Collecting = 3,  // the player is taking it
  Collected = 4    // over for good
};

// What an offer is about. Each offer adds its own fields.
struct OfferModel {
  virtual ~OfferModel() = default;

  std::string name;
  int level = 0;  // the journey level that opens it
};

// Something that the game offers to the player for a time, or from a journey level on.
class IOfferService {
 public:
  virtual ~IOfferService() = default;
  virtual const std::string& OfferName() const = 0;
  // Only the offer itself sets it.
  virtual ReactiveProperty<OfferState>& State() = 0;
  // Once, when the game starts.
  virtual void Initialize(std::shared_ptr<OfferModel> model) = 0;
};

// An offer that gives the player something.
class ICollectableOfferService : public IOfferService {
 public:
  // Gives it and shows it; false when there was nothing to give.
  virtual Task<bool> CollectOffer(CancellationToken token) = 0;
};

}  // namespace game
