#pragma once

#include "engine/platform/IAdQuality.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Starts, and finds nothing to complain about.
class AdQualityStandIn final : public StandIn, public IAdQuality {
 public:
  AdQualityStandIn() : StandIn("AdQuality") {}

  Task<Result> Start(const std::string&, const std::string& userId, bool isVerbose) override {
    return Answer("Start", Result(), "userId", userId, "isVerbose", isVerbose);
  }
};

}  // namespace engine
