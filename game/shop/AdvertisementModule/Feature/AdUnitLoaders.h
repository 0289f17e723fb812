#pragma once

#include "game/shop/AdvertisementModule/Feature/AdUnitAnalytics.h"
#include "game/shop/AdvertisementModule/Feature/AmazonSDKManager.h"

namespace game {

// What an ad unit answered to the request for an ad: the ad, or the failure, which may say nothing.
struct AdRequestResult {
  static AdRequestResult Success(std::string adUnitId, const SdkAd* ad);
  static AdRequestResult Failure(std::string adUnitId, const SdkError* error = nullptr);

  bool isSuccess = false;
  std::string adUnitId;
  std::optional<SdkAd> adInfo;
  std::optional<SdkError> errorInfo;
};

// A loaded ad, and how long all ad units took that were asked for it, in milliseconds.
struct CustomAdInfo {
  std::optional<SdkAd> adInfo;
  int64_t waterfallFullLatency = 0;
};

// Asks an ad unit for one ad, and remembers the answer for others.
class AdRequester final : public Object {
 public:
  AdRequester(engine::IAdMediation& mediation, IAdInfoService& adInfoService)
      : _mediation(mediation), _adInfoService(adInfoService) {}

  using Answer = engine::CompletionSource<AdRequestResult>;
  // Never fails. An ad unit that does not answer leaves it waiting.
  Task<AdRequestResult> Request(AdUnitType type, std::string adUnitId, Answer answer, CancellationToken token = {});

 private:
  engine::IAdMediation& _mediation;
  IAdInfoService& _adInfoService;
};

// Creates the one banner of the run, in the first ad unit. The network keeps it fresh.
class BannerAdLoader final : public Object {
 public:
  BannerAdLoader(engine::IAdMediation& mediation, AmazonSDKManager& bids, IAdInfoService& adInfoService,
                 BannerAdAnalytics& analytics, engine::Id<AdUnitType::Banner, IAdIdentifiers> identifiers)
      : _mediation(mediation),
        _bids(bids),
        _adInfoService(adInfoService),
        _analytics(analytics),
        _identifiers(identifiers) {}
  Event<> OnCreated;

  Task<bool> LoadAdAsync();
  // Empty where the game has no banner. Whether it has loaded is the network's business.
  std::string ReadyAdUnit() const;

 private:
  bool CreateBanner();
  void OnAnswer(const std::string& adUnitId, const SdkAd* ad, const SdkError* error);

  engine::IAdMediation& _mediation;
  AmazonSDKManager& _bids;
  IAdInfoService& _adInfoService;
  BannerAdAnalytics& _analytics;
  IAdIdentifiers& _identifiers;
  std::vector<Subscription> _answers;
};

// Loads an ad that fills the screen: asks the ad units one after another, until one has an ad.
class WaterfallAdLoader : public Object {
 public:
  Event<const CustomAdInfo&> OnAdLoaded;
  // The failures in the order of the ad units.
  Event<const std::vector<AdRequestResult>&> OnAdLoadFailed;

  // One load at a time; further ones are refused.
  Task<bool> LoadAdAsync();
  // Empty where none has an ad.
  std::string ReadyAdUnit() const;
  // The answer of the ad unit that was asked last; nothing before the first.
  const std::optional<AdRequester::Answer>& AdsLoadSource() const { return _adsLoadSource; }

 protected:
  WaterfallAdLoader(AdUnitType type, engine::IAdMediation& mediation, AmazonSDKManager& bids, AdRequester& requester,
                    ScreenAdAnalytics& analytics, IAdIdentifiers& identifiers)
      : _type(type),
        _mediation(mediation),
        _bids(bids),
        _requester(requester),
        _analytics(analytics),
        _identifiers(identifiers) {}

 private:
  void MuteAdAudio();
  Task<bool> RunWaterfall();

  const AdUnitType _type;
  engine::IAdMediation& _mediation;
  AmazonSDKManager& _bids;
  AdRequester& _requester;
  ScreenAdAnalytics& _analytics;
  IAdIdentifiers& _identifiers;
  std::optional<AdRequester::Answer> _adsLoadSource;
  bool _isLoading = false;
};

class InterstitialAdLoader final : public WaterfallAdLoader {
 public:
  InterstitialAdLoader(engine::IAdMediation& mediation, AmazonSDKManager& bids, AdRequester& requester,
                       InterstitialAdAnalytics& analytics,
                       engine::Id<AdUnitType::Interstitial, IAdIdentifiers> identifiers)
      : WaterfallAdLoader(AdUnitType::Interstitial, mediation, bids, requester, analytics, identifiers) {}
};

class RewardedAdLoader final : public WaterfallAdLoader {
 public:
  RewardedAdLoader(engine::IAdMediation& mediation, AmazonSDKManager& bids, AdRequester& requester,
                   RewardedAdAnalytics& analytics, engine::Id<AdUnitType::Rewarded, IAdIdentifiers> identifiers)
      : WaterfallAdLoader(AdUnitType::Rewarded, mediation, bids, requester, analytics, identifiers) {}
};

}  // namespace game
