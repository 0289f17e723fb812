#pragma once

#include "engine/core/Task.h"

namespace engine {

// Watches what advertisements do to players.
class IAdQuality {
 public:
  struct Result {
    std::string error;  // the kind of the failure; empty where there was none
    std::string message;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("error", error)("message", message);
    }
  };

  virtual ~IAdQuality() = default;
  virtual Task<Result> Start(const std::string& appId, const std::string& userId, bool isVerbose) = 0;
};

}  // namespace engine
