#pragma once

#include <stdexcept>

namespace game {

// Thrown by a command to stop its sequence in an orderly way.
class InitializationAbortedException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

}  // namespace game
