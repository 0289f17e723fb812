#pragma once

#include <optional>

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Named points in time that the player's profile keeps, to the second.
class ITimeRecords {
 public:
  virtual ~ITimeRecords() = default;
  // Replaces the time of a record that is there.
  virtual void AddRecord(const std::string& recordId, DateTime dateTime) = 0;
  virtual void RemoveRecord(const std::string& recordId) = 0;
  virtual std::optional<DateTime> GetRecord(const std::string& recordId) const = 0;
};

}  // namespace game
