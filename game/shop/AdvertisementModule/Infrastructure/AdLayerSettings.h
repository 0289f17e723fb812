#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

// What the ad layer must be told about the game that it serves.
namespace game {

enum class AdUnitLoadStrategy { Sequential = 0, Pooling = 1 };

// The ad units of one format, the dearest first. An ad unit is a place for one ad at a time.
class IAdIdentifiers {
 public:
  virtual ~IAdIdentifiers() = default;
  virtual std::vector<std::string> GetIdentifiers() const = 0;
  // The last one; empty where there is none.
  std::string GetCheapestIdentifier() const {
    const std::vector<std::string> identifiers = GetIdentifiers();
    return identifiers.empty() ? "" : identifiers.back();
  }
};

class IAdLoadStrategySettings {
 public:
  virtual ~IAdLoadStrategySettings() = default;
  virtual AdUnitLoadStrategy GetLoadStrategy() const = 0;
};

// How the ads of one format are kept ready in a pool. 0 stands for the usual value.
class IAdPoolSettings {
 public:
  virtual ~IAdPoolSettings() = default;
  virtual int GetInitializeDelayInSec() const = 0;
  virtual int GetRecacheTimeoutInSec() const = 0;
  virtual int GetMaxRequests() const = 0;
  // By ad unit: the waits after its first, second, third… failed load.
  virtual std::map<std::string, std::vector<int>> GetRetryTimeoutsInSec() const = 0;
};
class IInterstitialAdPoolSettings : public IAdPoolSettings {};
class IRewardedAdPoolSettings : public IAdPoolSettings {
 public:
  virtual bool UseInterAsReward() const = 0;
};

// Counts the ads that the player has seen.
class IUserAdPersistentData {
 public:
  virtual ~IUserAdPersistentData() = default;
  virtual int GetCountWatchedInterstitialAd() const = 0;
  virtual int GetCountWatchedRewardedAd() const = 0;
  virtual void IncrementInterstitialAdsViewedCount() = 0;
  virtual void IncrementRewardedAdsViewedCount() = 0;
};

// The counts at which marketing hears of them.
class IMarketingAnalyticsSettings {
 public:
  virtual ~IMarketingAnalyticsSettings() = default;
  virtual std::vector<int> SendEventInterstitialAdShownAfterLevel() const = 0;
  virtual std::vector<int> SendEventRewardedAdShownAfterLevel() const = 0;
};

// Under which names and keys the networks know the game.
struct AdNetworkAccounts {
  std::string adMediationKey;
  std::string bidPartnerAppId;
  std::string bidPartnerBannerSlotId;
  std::string bidPartnerInterSlotId;
  std::string bidPartnerRewardedSlotId;
  std::string adQualityAppId;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("adMediationKey", adMediationKey)("bidPartnerAppId", bidPartnerAppId);
    fields("bidPartnerBannerSlotId", bidPartnerBannerSlotId)("bidPartnerInterSlotId", bidPartnerInterSlotId);
    fields("bidPartnerRewardedSlotId", bidPartnerRewardedSlotId)("adQualityAppId", adQualityAppId);
  }
};

}  // namespace game
