/*
 * Implements IZephraneUserProperties on top of the backend's client API. The object keeps no
 * properties and caches no answers; its one member is the handler that goes along with every call.
 */
#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneUserProperties.h"

namespace game {

class ZephraneUserProperties final : public Object, public IZephraneUserProperties {
 public:
  explicit ZephraneUserProperties(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  // The overrides give the token no default, unlike the interface: callers that hold this class
  // rather than IZephraneUserProperties must pass one.
  Task<wire::account::v1::UpdateMyCustomUserPropertiesResponse> UpdateCustomUserPropertiesAsync(
      std::vector<wire::account::v1::UserProperty> userProperties, CancellationToken token) override;
  Task<wire::account::v1::ListMyCustomUserPropertiesResponse> ListCustomUserPropertiesAsync(
      CancellationToken token) override;
  Task<> UpdateInstallationAttributionInfoAsync(wire::account::v1::AttributionInfo attributionInfo,
                                                CancellationToken token) override;
  Task<wire::account::v1::DeleteMyCustomUserPropertiesResponse> DeleteCustomUserPropertiesAsync(
      std::vector<std::string> userPropertiesNames, CancellationToken token) override;
  Task<wire::account::v1::ListMyUserPropertiesResponse> ListUserPropertiesAsync(std::vector<std::string> names,
                                                                                CancellationToken token) override;

 private:
  // Not owned. It must outlive this object and, being passed on by reference, the calls that are
  // still running.
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
