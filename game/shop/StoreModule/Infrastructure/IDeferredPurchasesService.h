#pragma once

#include "engine/core/Event.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"

namespace game {

// Tells the player how late purchases ended, but not while a screen holds it back.
class IDeferredPurchasesService {
 public:
  virtual ~IDeferredPurchasesService() = default;
  // Just before the player is told.
  Event<const PurchaseDetails&> OnDeferredPurchaseProcessed;

  // Requests are counted, but need not be paired. Nothing is told before the first unblock.
  virtual void RequestBlockShowPurchaseResult() = 0;
  virtual void RequestUnblockShowPurchaseResult() = 0;
};

}  // namespace game
