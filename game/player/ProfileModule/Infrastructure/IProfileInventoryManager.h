#pragma once

#include "engine/core/Event.h"

namespace game {

// Profile items in the inventory, where an owned one counts 1.
class IProfileInventoryManager {
 public:
  virtual ~IProfileInventoryManager() = default;
  Event<const std::string&> ItemCountChanged;

  // Takes all of them; false where the inventory refused it.
  virtual bool ResetItem(const std::string& itemId, const std::string& source, const std::string& reason) = 0;
  virtual void GiveItem(const std::string& itemId, int count, const std::string& source, const std::string& reason) = 0;
  virtual bool IsItemReceived(const std::string& itemId) const = 0;
};

}  // namespace game
