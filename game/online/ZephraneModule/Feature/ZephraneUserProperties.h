#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneUserProperties.h"

namespace game {

class ZephraneUserProperties final : public engine::Object, public IZephraneUserProperties {
 public:
  explicit ZephraneUserProperties(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  engine::Task<wire::account::v1::UpdateMyCustomUserPropertiesResponse> UpdateCustomUserPropertiesAsync(
      std::vector<wire::account::v1::UserProperty> userProperties, engine::CancellationToken token) override;
  engine::Task<wire::account::v1::ListMyCustomUserPropertiesResponse> ListCustomUserPropertiesAsync(
      engine::CancellationToken token) override;
  engine::Task<> UpdateInstallationAttributionInfoAsync(wire::account::v1::AttributionInfo attributionInfo,
                                                        engine::CancellationToken token) override;
  engine::Task<wire::account::v1::DeleteMyCustomUserPropertiesResponse> DeleteCustomUserPropertiesAsync(
      std::vector<std::string> userPropertiesNames, engine::CancellationToken token) override;
  engine::Task<wire::account::v1::ListMyUserPropertiesResponse> ListUserPropertiesAsync(
      std::vector<std::string> names, engine::CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
