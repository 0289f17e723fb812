#pragma once

#include "engine/platform/IConsent.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagModifier.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// In the USA data may not be sold where the player said so, or forbade the device to let advertisers follow. Elsewhere
// there is nothing to choose.
class DoNotSellFlagProvider final : public IDoNotSellFlagProvider, public IDoNotSellFlagModifier {
 public:
  DoNotSellFlagProvider(IConsentService& consentService, engine::IConsent& platform, IUserProfile& userProfile,
                        IDoNotSellAnalytics& analytics, ICrashlyticsManager& crashlyticsManager)
      : _consentService(consentService),
        _platform(platform),
        _userProfile(userProfile),
        _analytics(analytics),
        _crashlyticsManager(crashlyticsManager) {}

  void Initialize() override;
  std::optional<bool> GetDoNotSellFlag() const override { return _doNotSellFlag; }

  bool CanModify() override { return _consentService.IsUsaRegion() && IsPersonalized(); }
  void UpdateDoNotSellFlag(bool doNotSellFlag, bool forceUpdate) override;
  void CheckAndUpdateDoNotSellFlagIfNeeded() override;

 private:
  // Whether the device lets advertisers follow.
  bool IsPersonalized();
  // The flag as it should be. A choice that the device has overruled is forgotten.
  bool FindActualFlag();
  void TrackChange();
  void KeepUserFlag(bool flag);
  void KeepLastFlag(bool flag);

  IConsentService& _consentService;
  engine::IConsent& _platform;
  IUserProfile& _userProfile;
  IDoNotSellAnalytics& _analytics;
  ICrashlyticsManager& _crashlyticsManager;
  std::optional<bool> _doNotSellFlag;
};

}  // namespace game
