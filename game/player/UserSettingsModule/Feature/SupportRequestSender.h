#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

struct SupportSettings {
  std::string address;  // of the support team

  template <class Fields>
  void Describe(Fields& fields) {
    fields("address", address);
  }
};

// The mail says who asks, and on what device.
class SupportRequestSender final : public ISupportRequestSender {
 public:
  SupportRequestSender(const SupportSettings& supportSettings, const IUserProfileSettings& userProfileSettings,
                       IAnalytics& analytics)
      : _supportSettings(supportSettings), _userProfileSettings(userProfileSettings), _analytics(analytics) {}
  void SendSupportRequest(const std::string& placement) override;

 private:
  const SupportSettings& _supportSettings;
  const IUserProfileSettings& _userProfileSettings;
  IAnalytics& _analytics;
};

}  // namespace game
