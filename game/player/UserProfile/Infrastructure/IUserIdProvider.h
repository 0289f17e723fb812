#pragma once

#include <string>

namespace game {

class IUserIdProvider {
 public:
  virtual ~IUserIdProvider() = default;
  // The id that the last login gave; empty before the first.
  virtual std::string UserId() const = 0;
};

}  // namespace game
