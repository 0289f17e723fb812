#pragma once

#include <map>
#include <string>
#include <vector>

namespace game {

// An item of the inventory that comes with a purchase.
struct RewardDto {
  std::string id;
  int amount = 0;
};

// A bundle of the backend's store, as it is sold at one placement.
struct ProductData {
  std::string placement;
  std::string bundleName;
  std::string bundleKey;
  std::string bundleUid;
  std::string productId;  // under which the platform's store knows it
  int internalPrice = 0;  // in hundredths
  int group = 0;
  int priority = 0;  // higher ones stand first
  int expireTimeInSeconds = 0;
  int cooldownTimeInSeconds = 0;
  int purchaseLimit = 0;  // 1: it can be bought only once
  int showLimit = 0;
  std::string metadataJson;
  std::vector<RewardDto> rewards;
};

struct ProductDataExtensions {
  static std::map<std::string, int> ToDictionary(const std::vector<RewardDto>& rewards) {
    std::map<std::string, int> amounts;
    for (const RewardDto& reward : rewards) amounts[reward.id] += reward.amount;
    return amounts;
  }
};

}  // namespace game
