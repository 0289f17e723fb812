#pragma once

#include "engine/core/Task.h"

namespace game {

// Asks the player for consent to tracking and advertising.
class IConsentService {
 public:
  virtual ~IConsentService() = default;
  engine::Event<> OnConsentResponseReceived;
  // True once the player's answer is known.
  virtual bool IsInitialized() const = 0;
  virtual bool IsUserHasTcf() const = 0;
  virtual bool IsUsaRegion() const = 0;
  virtual engine::Task<> LaunchAsync(bool isDebugMode, engine::CancellationToken token = {}) = 0;
  virtual engine::Task<> CheckConsentAsync(engine::CancellationToken token = {}) = 0;
};

}  // namespace game
