#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

enum class ZephraneEnvironment { Development = 0, Production = 1 };

// The parts of the login bundle, as flags.
enum class IncludeFieldOptions : int32_t {
  None = 0,
  MyStatesKey = 1,
  MyCustomUserPropertiesKey = 2,
  MySystemUserPropertiesKey = 4,
  AppConfigKey = 8,
  GetServerTimeKey = 16,
  NotificationsKey = 32,
  UserBalanceKey = 64,
  InAppConfig = 128,
  All = -1,
};

// How the game calls the backend. The project keys never ship with it.
struct ZephraneSharedSettings {
  ZephraneEnvironment environment = ZephraneEnvironment::Production;
  std::string developmentKey;
  std::string productionKey;
  IncludeFieldOptions includeFieldKeys = IncludeFieldOptions::All;
  bool isUseProxy = false;
  std::string proxyHost;
  std::string proxyPort;

  bool IsUseProxy() const { return isUseProxy && IsSandBox(); }
  bool IsSandBox() const { return environment == ZephraneEnvironment::Development; }
  std::string ProxyAddress() const { return "http://" + proxyHost + ":" + proxyPort; }
  // Throws where the environment has no key.
  const std::string& ProjectKey() const;
  void SetCurrentEnvironment(ZephraneEnvironment current) { environment = current; }
  // The names of the parts that the login is to bring.
  std::vector<std::string> GetSelectedIncludeFieldKeys() const;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("environment", environment)("developmentKey", developmentKey)("productionKey", productionKey);
    fields("includeFieldKeys", includeFieldKeys);
    fields("isUseProxy", isUseProxy)("proxyHost", proxyHost)("proxyPort", proxyPort);
  }
};

}  // namespace game
