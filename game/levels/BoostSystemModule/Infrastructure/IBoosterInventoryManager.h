#pragma once

#include <string>

#include "engine/core/Event.h"

namespace game {

struct BoosterInfo {
  std::string ID;
  int Count = 0;
};

// The player's boosters, which are items of the inventory. Source and reason tell the backend of a change.
class IBoosterInventoryManager {
 public:
  virtual ~IBoosterInventoryManager() = default;
  // With the new count. InventoryUpdated comes first, and both already see it.
  Event<const BoosterInfo&> BoosterCountChanged;
  Event<> InventoryUpdated;

  // Follows the inventory from now on.
  virtual void Initialize() = 0;
  virtual BoosterInfo GetBoosterInfo(const std::string& boosterId) const = 0;
  // The count afterwards.
  virtual BoosterInfo GiveBooster(const std::string& boosterId, int count, const std::string& source,
                                  const std::string& reason) = 0;
  // False where there is none left.
  virtual bool UseBooster(const std::string& boosterId, const std::string& source, const std::string& reason) = 0;
  // Takes them all.
  virtual bool ResetBoosterCount(const std::string& boosterId, const std::string& source,
                                 const std::string& reason) = 0;
};

}  // namespace game
