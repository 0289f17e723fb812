#pragma once

#include <string>

#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"

namespace game {

// Tells how the offer of a star level goes: it is shown, and ends with "Accept" or "Decline2".
class IStarLevelAnalytics {
 public:
  virtual ~IStarLevelAnalytics() = default;
  virtual void SendStarLevelOfferShownEvent(int levelNumber, const std::string& levelId, CipherType cipherType) = 0;
  virtual void SendStarLevelOfferShownResultEvent(int levelNumber, const std::string& levelId, CipherType cipherType,
                                                  const std::string& result) = 0;
};

}  // namespace game
