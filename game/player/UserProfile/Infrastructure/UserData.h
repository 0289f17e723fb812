#pragma once

#include <optional>
#include <string>

namespace game {

struct PayingData {
  bool isPayingUser = false;
  int purchaseCount = 0;
  float revenueIapTotal = 0;
  float maxCheckPrice = 0;
  std::optional<std::string> maxCheckProductId;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("isPayingUser", isPayingUser)("purchaseCount", purchaseCount)("revenueIapTotal", revenueIapTotal);
    fields("maxCheckPrice", maxCheckPrice)("maxCheckProductId", maxCheckProductId);
  }
};

// What the player's segment follows from.
struct UserData {
  std::optional<std::string> segmentName;
  std::string mediaSource;
  PayingData payingData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("segmentName", segmentName)("mediaSource", mediaSource)("payingData", payingData);
  }
};

}  // namespace game
