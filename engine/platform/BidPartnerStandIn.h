/*
 * Plays a bidding partner that records its settings and answers each request with the same bid,
 * unless a script says otherwise. The settings change nothing about the bids.
 */
#pragma once

#include "engine/platform/IBidPartner.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Bids for everything.
class BidPartnerStandIn final : public StandIn, public IBidPartner {
 public:
  BidPartnerStandIn() : StandIn("BidPartner") {}

  // The argument is left out, so the record shows only that the call was made.
  void Start(const std::string&) override { Record("Start"); }
  void SetLogging(bool enabled) override { Record("SetLogging", "enabled", enabled); }
  void SetTestMode(bool enabled) override { Record("SetTestMode", "enabled", enabled); }
  Task<Bid> RequestBid(Request request) override {
    return Answer("RequestBid", Bid{false, "bid"}, "kind", request.kind, "slot", request.slotId, "width", request.width,
                  "height", request.height);
  }
};

}  // namespace engine
