#include "game/shop/AdsSetupModule/Feature/AdsSetupGlobalInstaller.h"

#include "content/AdUnitConfigsCollection.pb.h"
#include "content/AdUnitsSettings.pb.h"
#include "content/AdsSettings.pb.h"
#include "content/AppsFlyerSettings.pb.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/UserProfile/Infrastructure/GenericData.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdLayerSettings.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {
namespace {

std::vector<int> ToVector(const auto& numbers) { return {numbers.begin(), numbers.end()}; }

// `Ids` is the setting that lists the ad units of one format.
template <auto Ids>
struct AdIdentifiers final : IAdIdentifiers {
  explicit AdIdentifiers(const AdUnitsSettings& settings) : settings(settings) {}
  std::vector<std::string> GetIdentifiers() const override {
    const auto& ids = ((*settings).*Ids)();
    return {ids.begin(), ids.end()};
  }
  const AdUnitsSettings& settings;
};

template <auto Ids>
void BindIdentifiers(engine::Container& project, AdUnitType type) {
  project.Bind<IAdIdentifiers>().WithId(type).To<AdIdentifiers<Ids>>().AsSingle();
}

struct AdLoadStrategySettings final : IAdLoadStrategySettings {
  explicit AdLoadStrategySettings(const AdsSettings& settings) : settings(settings) {}
  AdUnitLoadStrategy GetLoadStrategy() const override {
    return static_cast<AdUnitLoadStrategy>(settings->AdUnitsLogic());
  }
  const AdsSettings& settings;
};

// The retry tables of these ad units.
std::map<std::string, std::vector<int>> RetriesOf(const std::vector<std::string>& adUnits,
                                                  const AdUnitConfigsCollection& configs) {
  std::map<std::string, std::vector<int>> retries;
  for (const content::AdUnitConfigsItem& config : configs)
    if (Contains(adUnits, config.AdUnit())) retries[config.AdUnit()] = ToVector(config.BackoffSteps());
  return retries;
}

struct InterstitialAdPoolSettings final : IInterstitialAdPoolSettings {
  InterstitialAdPoolSettings(const AdsSettings& settings, const AdUnitConfigsCollection& configs,
                             engine::Id<AdUnitType::Interstitial, IAdIdentifiers> identifiers)
      : settings(settings), configs(configs), identifiers(identifiers) {}
  int GetInitializeDelayInSec() const override { return settings->BootInterLoadDelay(); }
  int GetRecacheTimeoutInSec() const override { return settings->InterValidationInterval(); }
  int GetMaxRequests() const override { return settings->InterRegLimit(); }
  std::map<std::string, std::vector<int>> GetRetryTimeoutsInSec() const override {
    return RetriesOf(identifiers.GetIdentifiers(), configs);
  }
  const AdsSettings& settings;
  const AdUnitConfigsCollection& configs;
  IAdIdentifiers& identifiers;
};
struct RewardedAdPoolSettings final : IRewardedAdPoolSettings {
  RewardedAdPoolSettings(const AdsSettings& settings, const AdUnitConfigsCollection& configs,
                         engine::Id<AdUnitType::Rewarded, IAdIdentifiers> identifiers)
      : settings(settings), configs(configs), identifiers(identifiers) {}
  bool UseInterAsReward() const override { return settings->FlexibleAd() != 0; }
  int GetInitializeDelayInSec() const override { return settings->BootRewardLoadDelay(); }
  int GetRecacheTimeoutInSec() const override { return settings->RewardValidationInterval(); }
  int GetMaxRequests() const override { return settings->RewardReqLimit(); }
  std::map<std::string, std::vector<int>> GetRetryTimeoutsInSec() const override {
    return RetriesOf(identifiers.GetIdentifiers(), configs);
  }
  const AdsSettings& settings;
  const AdUnitConfigsCollection& configs;
  IAdIdentifiers& identifiers;
};

struct AdMarketingSettings final : IMarketingAnalyticsSettings {
  explicit AdMarketingSettings(const AppsFlyerSettings& settings) : settings(settings) {}
  std::vector<int> SendEventInterstitialAdShownAfterLevel() const override {
    return ToVector(settings->InterstitialAdEnded());
  }
  std::vector<int> SendEventRewardedAdShownAfterLevel() const override { return ToVector(settings->RewardedEnded()); }
  const AppsFlyerSettings& settings;
};

struct UserAdsAnalytics final : IUserAdPersistentData {
  explicit UserAdsAnalytics(IUserProfile& userProfile) : userProfile(userProfile) {}
  const GeneralAnalytics& Counts() const { return userProfile.Get<GenericData>().generalAnalyticData; }
  int GetCountWatchedInterstitialAd() const override { return Counts().interViewedCount; }
  int GetCountWatchedRewardedAd() const override { return Counts().rewardedViewedCount; }
  void IncrementInterstitialAdsViewedCount() override {
    userProfile.Change<GenericData>([](GenericData& data) { ++data.generalAnalyticData.interViewedCount; });
  }
  void IncrementRewardedAdsViewedCount() override {
    userProfile.Change<GenericData>([](GenericData& data) { ++data.generalAnalyticData.rewardedViewedCount; });
  }
  IUserProfile& userProfile;
};

}  // namespace

void AdsSetupGlobalInstaller::InstallBindings(engine::Container& project) const {
  using Units = content::AdUnitsSettings;
  BindIdentifiers<&Units::AndroidBannerAdIds>(project, AdUnitType::Banner);
  BindIdentifiers<&Units::AndroidInterstitialAdIds>(project, AdUnitType::Interstitial);
  BindIdentifiers<&Units::AndroidRewardedAdIds>(project, AdUnitType::Rewarded);
  project.Bind<IUserAdPersistentData>().To<UserAdsAnalytics>().AsSingle();
  project.Bind<IMarketingAnalyticsSettings>().To<AdMarketingSettings>().AsSingle();
  BindSettings<AdNetworkAccounts>(project, "OutsideServices");
  project.Bind<IAdLoadStrategySettings>().To<AdLoadStrategySettings>().AsSingle();
  project.Bind<IInterstitialAdPoolSettings>().To<InterstitialAdPoolSettings>().AsSingle();
  project.Bind<IRewardedAdPoolSettings>().To<RewardedAdPoolSettings>().AsSingle();
}

}  // namespace game
