#pragma once

#include "engine/core/Task.h"

namespace engine {

// Asks the player to rate the game. The platform decides whether anything is shown.
class IReview {
 public:
  virtual ~IReview() = default;
  // Both answer with the code of an error, or with an empty text.
  virtual Task<std::string> Request() = 0;
  virtual Task<std::string> Launch() = 0;
};

}  // namespace engine
