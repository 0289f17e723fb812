#pragma once

namespace game {

// Tells the player how late purchases ended, but not while a screen holds it back.
class IDeferredPurchasesService {
 public:
  virtual ~IDeferredPurchasesService() = default;
  // Requests are counted.
  virtual void RequestBlockShowPurchaseResult() = 0;
  virtual void RequestUnblockShowPurchaseResult() = 0;
};

}  // namespace game
