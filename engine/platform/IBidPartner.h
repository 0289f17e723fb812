#pragma once

#include "engine/core/Task.h"

namespace engine {

// Bids for an advertisement before the mediation asks its own networks.
class IBidPartner {
 public:
  enum class Kind { Banner, Interstitial, Video };
  struct Request {
    Kind kind;
    std::string slotId;
    int width = 0;
    int height = 0;
  };
  // Handed on to the mediation as it is.
  struct Bid {
    bool hasFailed = false;
    std::string content;  // the bid, or the error

    template <class Fields>
    void Describe(Fields& fields) {
      fields("hasFailed", hasFailed)("content", content);
    }
  };

  virtual ~IBidPartner() = default;
  virtual void Start(const std::string& appId) = 0;
  virtual void SetLogging(bool enabled) = 0;
  virtual void SetTestMode(bool enabled) = 0;
  virtual Task<Bid> RequestBid(Request request) = 0;
};

}  // namespace engine
