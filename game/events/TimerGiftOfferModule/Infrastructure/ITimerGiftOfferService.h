#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// A free gift in the store, which is ready again some time after it was collected.
class ITimerGiftOfferService : public ICollectableOfferService {
 public:
  // Seconds until it is ready, 0 while it is.
  virtual ReactiveProperty<int64_t>& TimeLeft() = 0;
  virtual int GetRewardAmount() const = 0;
};

}  // namespace game
