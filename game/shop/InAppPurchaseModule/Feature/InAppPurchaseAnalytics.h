#pragma once

#include "engine/platform/IPurchases.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/ProductData.h"

namespace game {

// Tells how purchases go, and what the player has paid so far.
class InAppPurchaseAnalytics {
 public:
  using Product = const engine::StoreProduct&;
  using Text = const std::string&;

  InAppPurchaseAnalytics(IAnalytics& analytics, engine::Optional<IActiveLevelAnalytics> activeLevelAnalytics,
                         IUserProfile& userProfile, ITimeProviderSwitcher& clock)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics), _userProfile(userProfile), _clock(clock) {}

  void SendPurchaseInitiated(Product product, Text placement, Text bundleName, double realPrice);
  void SendPurchaseFailed(Product product, Text placement, Text bundleName, double realPrice, Text reason);
  // The profile's paying data include this purchase already.
  void UpdateUserBoughtProperties(double price, Text productId);
  // Reported as revenue. The hints are counted with those that were bought.
  void SendPurchaseSuccess(Product product, const PurchaseDetails& purchase, double realMoneyPrice,
                           const std::vector<RewardDto>& items, int hintsAfter);

 private:
  void SetUserPaying();
  AnalyticsParameters Describe(Product product, Text placement, Text bundleName) const;
  AnalyticsParameters DescribeAttempt(Product product, Text placement, Text bundleName, double realPrice) const;

  IAnalytics& _analytics;
  const engine::Optional<IActiveLevelAnalytics> _activeLevelAnalytics;
  IUserProfile& _userProfile;
  ITimeProviderSwitcher& _clock;
};

}  // namespace game
