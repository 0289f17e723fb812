/*
 * Imitates a consent dialog with default answers that a script can replace. It keeps just two
 * flags: the debug mode, as it was last set, and whether the last Initialize succeeded.
 */
#pragma once

#include "engine/platform/IConsent.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Has nothing to ask, unless it is told to.
class ConsentStandIn final : public StandIn, public IConsent {
 public:
  ConsentStandIn() : StandIn("Consent") {}

  void SetDebugMode(bool debug) override {
    Record("SetDebugMode", "debug", debug);
    _isDebugMode = debug;
  }
  bool IsDebugMode() const override { return _isDebugMode; }
  Task<Status> Initialize() override;
  bool IsInitialized() const override { return _isInitialized; }
  Task<Response> ShowFirstLayer() override { return Answer("ShowFirstLayer", Response()); }
  Task<std::optional<std::string>> RequestTcfString() override {
    // No text at all by default, which differs from an empty one.
    return Answer<std::optional<std::string>>("RequestTcfString", std::nullopt);
  }
  bool IsAdTrackingLimited() override {
    Record("IsAdTrackingLimited");
    return Scripted("IsAdTrackingLimited", false);
  }

 private:
  bool _isDebugMode = false;
  // Follows the latest answer, so a failed Initialize after a good one sets it back to false.
  bool _isInitialized = false;
};

}  // namespace engine
