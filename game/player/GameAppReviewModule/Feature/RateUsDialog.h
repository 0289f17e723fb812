#pragma once

#include "engine/platform/IReview.h"

namespace game {

// Lets the platform ask the player to rate the game. Whether it does is its own affair.
class RateUsDialog final : public Object {
 public:
  explicit RateUsDialog(engine::IReview& service) : _service(service) {}

  // Whether the platform took the request. It never fails.
  Task<bool> ShowRateUsDialogAsync(CancellationToken token);

 private:
  Task<bool> RequestAndLaunch(CancellationToken token);

  engine::IReview& _service;
};

}  // namespace game
