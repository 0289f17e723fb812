#pragma once

#include "engine/core/Task.h"

namespace game {

// Asks the player for consent to tracking and advertising.
class IConsentService {
 public:
  virtual ~IConsentService() = default;
  Event<> OnConsentResponseReceived;
  // True once the player's answer is known.
  virtual bool IsInitialized() const = 0;
  // Whether advertisers read the consents themselves. While that is not known nobody may speak for the player.
  virtual bool IsUserHasTcf() const = 0;
  virtual bool IsUsaRegion() const = 0;
  virtual Task<> LaunchAsync(bool isDebugMode, CancellationToken token = {}) = 0;
  virtual Task<> CheckConsentAsync(CancellationToken token = {}) = 0;
};

}  // namespace game
