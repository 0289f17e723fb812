#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/account/v1/account_service.pb.h"

namespace game {

// What the backend knows about the player, and where the installation came from.
class IZephraneUserProperties {
 public:
  virtual ~IZephraneUserProperties() = default;
  virtual Task<wire::account::v1::UpdateMyCustomUserPropertiesResponse> UpdateCustomUserPropertiesAsync(
      std::vector<wire::account::v1::UserProperty> userProperties, CancellationToken token = {}) = 0;
  virtual Task<wire::account::v1::ListMyCustomUserPropertiesResponse> ListCustomUserPropertiesAsync(
      CancellationToken token = {}) = 0;
  // Ends alike whether or not the backend took it.
  virtual Task<> UpdateInstallationAttributionInfoAsync(wire::account::v1::AttributionInfo attributionInfo,
                                                        CancellationToken token = {}) = 0;
  virtual Task<wire::account::v1::DeleteMyCustomUserPropertiesResponse> DeleteCustomUserPropertiesAsync(
      std::vector<std::string> userPropertiesNames, CancellationToken token = {}) = 0;
  virtual Task<wire::account::v1::ListMyUserPropertiesResponse> ListUserPropertiesAsync(
      std::vector<std::string> names, CancellationToken token = {}) = 0;
};

}  // namespace game
