#pragma once

// The names that game and backend agree on.
namespace game::ZephraneConstants {

inline constexpr char UserIdPropertyName[] = "UserId";
inline constexpr char FirstCountryIdPropertyName[] = "firstCountry";
inline constexpr char ForceUseZephrane[] = "forceUseZephrane";

// Arguments of the testers' link, and the parts of the login bundle.
namespace Auth {
inline constexpr char EnvironmentKey[] = "zephraneEnv";
inline constexpr char SkipRestoreKey[] = "skipRestore";
inline constexpr char MyStatesKey[] = "my_states";
inline constexpr char MyCustomUserPropertiesKey[] = "my_custom_user_properties";
inline constexpr char MySystemUserPropertiesKey[] = "my_system_user_properties";
inline constexpr char AppConfigKey[] = "app_config";
inline constexpr char GetServerTimeKey[] = "current_time";
inline constexpr char NotificationsKey[] = "notifications";
inline constexpr char UserBalanceKey[] = "user_balance";
inline constexpr char InAppConfig[] = "in_app_purchase_config";
}  // namespace Auth

namespace Proxy {
inline constexpr char IsUseProxyKey[] = "isUseProxy";
inline constexpr char ProxyHostKey[] = "proxyHost";
inline constexpr char ProxyPortKey[] = "proxyPort";
}  // namespace Proxy

namespace AppConfig {
inline constexpr char UpdateUserProfileDelay[] = "updateUserProfileDelayInSeconds";
}  // namespace AppConfig

namespace Inventory {
inline constexpr char ZephraneInventoryName[] = "ZephraneInventory";
inline constexpr char PlayFabInventoryName[] = "PlayFabInventory";
}  // namespace Inventory

// Types of server notifications.
namespace Notification {
inline constexpr char ClearUserProfileCache[] = "clearUserProfileCache";
// Begins with U+0441, a Cyrillic letter, on both sides.
inline constexpr char ClearJourneyProgressGeneratedLevel[] = "\u0441learJourneyProgressGeneratedLevel";
inline constexpr char UpdateUserSegment[] = "updateUserSegment";
}  // namespace Notification

namespace RpcErrors {
inline constexpr char BalanceVersionMismatch[] = "Source version mismatch";
inline constexpr char PermissionDenied[] = "PermissionDenied";
inline constexpr char StatusCode403[] = "HTTP status code: 403";
}  // namespace RpcErrors

}  // namespace game::ZephraneConstants
