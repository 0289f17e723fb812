/*
 * Gathers what a login tells the backend about the installation, the app and the device.
 * GetAuthenticationRequestInfo puts the request together from the other methods, which read the
 * engine's device data, the preferences and, on Android, functions that are registered through
 * Android(). Those must be set before the first request, or their fields stay empty. The
 * installation id is the one value that is created and stored here.
 */
#include "game/online/ZephraneModule/Feature/RequestInfoProvider.h"

#include "engine/core/Loop.h"
#include "engine/data/Guid.h"
#include "engine/data/Log.h"
#include "engine/data/Prefs.h"
#include "engine/scene/Screen.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"
#include "game/online/ZephraneModule/Infrastructure/InstallationId.h"

namespace game {

using engine::Device;
using engine::DeviceInfo;
using engine::Platform;
using engine::Prefs;
using namespace wire::account::v1;  // NOLINT

namespace {

constexpr char kPlayStorePackage[] = "com.android.vending";

std::string AskAndroid(const std::function<std::string()>& question, const char* name) {
  // Both a different platform and a function that nobody has set give an empty text, so callers
  // need no check of their own.
  if (Device::Info().platform != Platform::Android || !question) return "";
  try {
    return question();
  } catch (const std::exception& exception) {
    // A failing question costs one field, not the whole login.
    Log::Error("Exception while fetching {}: {}", name, exception.what());
    return "";
  }
}

DistributionMethod GetDistributionMethod() {
  // Android can name its installer; elsewhere a build that is not for development counts as coming
  // from the store.
  const bool isFromStore = Device::Info().platform == Platform::Android
                               ? RequestInfoProvider::IsInstalledFromPlayStore()
                               : !Device::Info().isDevelopment;
  return isFromStore ? DISTRIBUTION_METHOD_STORE : DISTRIBUTION_METHOD_DIRECT;
}

}  // namespace

wire::auth::v1::AuthenticateRequest RequestInfoProvider::GetAuthenticationRequestInfo() {
  wire::auth::v1::AuthenticateRequest request;
  request.set_installation_uid(GetOrGenerateInstallationID());
  request.set_is_sandbox(ZephraneSettings::StaticSettings().IsSandBox());
  DeviceInfo& device = Device::Info();
  auto& deviceInfo = *request.mutable_device_info();
  deviceInfo.set_device_model(device.model);
  deviceInfo.set_operating_system(device.system);
  // Every platform other than desktop is described as mobile.
  if (device.platform == Platform::Desktop)
    *deviceInfo.mutable_desktop() = GetDesktopDeviceInfo();
  else
    *deviceInfo.mutable_mobile() = GetMobileDeviceInfo();
  *request.mutable_app_platform_info() = GetAppPlatformInfo();
  request.set_distribution_platform(DISTRIBUTION_PLATFORM_GOOGLE_PLAY_STORE);
  request.set_distribution_method(GetDistributionMethod());
  request.set_access_mode(ACCESS_MODE_NATIVE);
  return request;
}

std::string RequestInfoProvider::GetOrGenerateInstallationID() {
  std::string id = Prefs::GetText(kInstallationIdKey);
  // An empty text stands for a missing id, so a stored empty value is replaced as well.
  if (id.empty()) {
    id = engine::Guid::New();
    Prefs::Set(kInstallationIdKey, id);
    // Saved at once: if the game ended before a later save, the next start would make another id
    // and appear as a new installation.
    Prefs::Save();  // the account hangs on it
  }
  return id;
}

AppPlatformInfo RequestInfoProvider::GetAppPlatformInfo() {
  AppPlatformInfo info;
  info.set_platform(GetCurrentPlatform());
  info.set_app_version(Device::Info().appVersion);
  // The Android part is created by mutable_android(), so on other platforms it stays unset rather
  // than present and empty.
  if (info.platform() == APP_PLATFORM_ANDROID) {
    info.mutable_android()->set_gaid(GetAndroidAdvertiserId());
    info.mutable_android()->set_android_id(GetAndroidDeviceId());
  }
  return info;
}

AppPlatform RequestInfoProvider::GetCurrentPlatform() {
  switch (Device::Info().platform) {
    case Platform::Android:
      return APP_PLATFORM_ANDROID;
    case Platform::Ios:
      return APP_PLATFORM_IOS;
    // Desktop ends up here, so its app platform is sent as unspecified.
    default:
      return APP_PLATFORM_UNSPECIFIED;
  }
}

MobileDeviceInfo RequestInfoProvider::GetMobileDeviceInfo() {
  const DeviceInfo& device = Device::Info();
  MobileDeviceInfo info;
  // The size is cut to whole pixels: 1079.6 becomes 1079.
  info.set_screen_width(static_cast<int>(engine::Screen::Size().x));
  info.set_screen_height(static_cast<int>(engine::Screen::Size().y));
  info.set_ram_size(device.memoryMegabytes);
  info.set_network_type(GetNetworkType());
  info.set_supports_accelerometer(device.hasAccelerometer);
  info.set_supports_gyroscope(device.hasGyroscope);
  info.set_supports_location_service(device.hasLocation);
  // Derived from the platform, not asked of the device: true on iOS, false elsewhere.
  info.set_supports_face_id_or_biometric(device.platform == Platform::Ios);
  return info;
}

DesktopDeviceInfo RequestInfoProvider::GetDesktopDeviceInfo() {
  const DeviceInfo& device = Device::Info();
  DesktopDeviceInfo info;
  info.set_cpu(device.cpu);
  info.set_gpu(device.gpu);
  info.set_ram_size(device.memoryMegabytes);
  info.set_network_type(GetNetworkType());
  info.set_supports_location_service(device.hasLocation);
  info.set_has_touchscreen(device.platform != Platform::Desktop);
  return info;
}

std::string RequestInfoProvider::GetNetworkType() {
  switch (Device::Info().network) {
    case engine::NetworkKind::None:
      return "No Network";
    case engine::NetworkKind::Mobile:
      return "Mobile Data";
    case engine::NetworkKind::Local:
      return "Wi-Fi";
  }
  // Reached by a value outside the three cases. The switch has no default, so a compiler can warn
  // when a new kind is added.
  return "Unknown";
}

AndroidIdentifiers& RequestInfoProvider::Android() {
  static AndroidIdentifiers identifiers = [] {
    // The initialiser runs once, at the first use, so one handler is registered. At shutdown it
    // drops the functions and whatever they captured, before static objects are destroyed. It may
    // call Android() because the initialiser has finished by then.
    Loop::OnShutdown([] { Android() = {}; });
    return AndroidIdentifiers();
  }();
  return identifiers;
}

std::string RequestInfoProvider::GetAndroidAdvertiserId() {
  return AskAndroid(Android().advertiserId, "advertising ID");
}
std::string RequestInfoProvider::GetAndroidDeviceId() { return AskAndroid(Android().deviceId, "android device ID"); }
bool RequestInfoProvider::IsInstalledFromPlayStore() {
  // Off Android, or when the question fails, the answer is empty and differs from the package
  // name, which gives false.
  return AskAndroid(Android().installerPackageName, "android installer package name") == kPlayStorePackage;
}

DateTime RequestInfoProvider::GetDateTimeFromUnixTimeStamp(int64_t seconds, bool convertToLocalTime) {
  // Second 0 is midnight at the start of 1 January 1970 in UTC; with the flag set, the same moment
  // is given as local time.
  const DateTime utc{std::chrono::seconds(seconds)};
  return convertToLocalTime ? AsDateTime(engine::Clock::ToLocal(utc)) : utc;
}

}  // namespace game
