#pragma once

#include "engine/device/Device.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"

namespace game {

// What only Android knows. A device that is none has nothing to tell.
struct AndroidIdentifiers {
  std::function<std::string()> advertiserId;
  std::function<std::string()> deviceId;
  std::function<std::string()> installerPackageName;
};

// Describes the installation and its device to the backend.
class RequestInfoProvider {
 public:
  // Everything that a login says except what it asks for.
  static wire::auth::v1::AuthenticateRequest GetAuthenticationRequestInfo();

  // A random id, made at the first call and kept in the preferences.
  static std::string GetOrGenerateInstallationID();
  static wire::account::v1::AppPlatformInfo GetAppPlatformInfo();
  static wire::account::v1::AppPlatform GetCurrentPlatform();
  static wire::account::v1::MobileDeviceInfo GetMobileDeviceInfo();
  static wire::account::v1::DesktopDeviceInfo GetDesktopDeviceInfo();
  static std::string GetNetworkType();

  // Empty, or false, where the device does not tell.
  static std::string GetAndroidAdvertiserId();
  static std::string GetAndroidDeviceId();
  static bool IsInstalledFromPlayStore();
  static AndroidIdentifiers& Android();

  static DateTime GetDateTimeFromUnixTimeStamp(int64_t seconds, bool convertToLocalTime);
};

}  // namespace game
