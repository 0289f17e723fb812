#pragma once

#include <memory>
#include <optional>

#include "engine/platform/IAdMediation.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

// What the ad layer and those who place ads tell each other.
namespace game {

// What the ad network says of an ad, and of a failure.
using SdkAd = engine::IAdMediation::Ad;
using SdkError = engine::IAdMediation::Error;
std::string ToString(const SdkError& error);

// Saved and reported by number; the network counts its formats in another order.
enum class AdUnitType { Banner = 0, Rewarded = 1, Interstitial = 2 };

// Whoever asks for an ad, under the name that analytics knows.
struct AdUnitContext {
  explicit AdUnitContext(std::string placement) : placement(std::move(placement)) {}
  virtual ~AdUnitContext() = default;
  const std::string placement;
};
struct InterstitialAdContext final : AdUnitContext {
  InterstitialAdContext(std::string placement, AnalyticsParameters customParameters)
      : AdUnitContext(std::move(placement)), customParameters(std::move(customParameters)) {}
  const AnalyticsParameters customParameters;
};
struct RewardedAdContext final : AdUnitContext {
  RewardedAdContext(std::string placement, AnalyticsParameters ended, AnalyticsParameters started)
      : AdUnitContext(std::move(placement)),
        additionalRewardedAdEndedParameters(std::move(ended)),
        additionalRewardedAdStartedParameters(std::move(started)) {}
  void SetRewardReceivedResult(bool isReceived) { isRewardReceived = isReceived; }

  AnalyticsParameters additionalRewardedAdEndedParameters;
  AnalyticsParameters additionalRewardedAdStartedParameters;
  bool isRewardReceived = false;
};

// Where the latest ad of a type or ad unit came from. Latencies are in milliseconds.
struct AdInfo {
  static AdInfo Create(AdUnitType adType, const SdkAd& ad);
  // An ad that names no sources leaves those of the last one.
  void FillFrom(const SdkAd& ad);
  void Reset();

  AdUnitType adType = AdUnitType::Banner;
  std::string adUnitId;
  std::string waterfallMediatedNetwork;
  std::string waterfallName;
  std::string waterfallTestName;
  int64_t waterfallLatency = 0;
  std::string creativeIdentifier;
  std::string waterfallAdUnitId;
  int64_t waterfallFullLatency = 0;
  std::string adTypeProperty;
  std::string dspName;
};

// Why an ad did not load or show.
struct CustomErrorAdInfo {
  std::string ToString() const;

  std::string adUnitIdentifier;
  std::optional<SdkError> errorInfo;
};

// A show that did not start.
struct AdNotStartedInfo {
  static constexpr char kNotShownReason[] = "not shown";
  static constexpr char kNotAvailableReason[] = "not available";
  std::string ToString() const;

  std::optional<CustomErrorAdInfo> customErrorAdInfo;
  std::string reason;
  std::string adGuid;  // empty where no show began
  std::string placement;
};

}  // namespace game
