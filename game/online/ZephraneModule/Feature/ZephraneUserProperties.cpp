/*
 * Packs the caller's arguments into a request message and hands it, with the matching
 * ZephraneClientAPI method and the shared permission-denied handler, to GuardedCall. Four of the
 * five methods are no coroutines: they return GuardedCall's task as it is, so its result or
 * failure reaches whoever awaits it. The upload of the attribution info is the exception, as it
 * awaits the call itself and swallows the failure.
 */
#include "game/online/ZephraneModule/Feature/ZephraneUserProperties.h"

#include "game/online/ZephraneModule/Feature/GuardedCall.h"

namespace game {

using namespace wire::account::v1;  // NOLINT: all messages here come from it

Task<UpdateMyCustomUserPropertiesResponse> ZephraneUserProperties::UpdateCustomUserPropertiesAsync(
    std::vector<UserProperty> userProperties, CancellationToken token) {
  // The elements are copied into the request, which is then moved on, so nothing refers to the
  // vector after the return. An empty vector is not filtered out: the call is made with no
  // properties.
  UpdateMyCustomUserPropertiesRequest request;
  request.mutable_properties()->Assign(userProperties.begin(), userProperties.end());
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::UpdateCustomUserProperty, std::move(request),
                     std::move(token));
}

Task<ListMyCustomUserPropertiesResponse> ZephraneUserProperties::ListCustomUserPropertiesAsync(
    CancellationToken token) {
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::ListCustomUserProperties,
                     ListMyCustomUserPropertiesRequest(), std::move(token));
}

Task<> ZephraneUserProperties::UpdateInstallationAttributionInfoAsync(AttributionInfo attributionInfo,
                                                                      CancellationToken token) {
  // mutable_attribution_info() creates the sub-message, so the request carries the field even when
  // all its values are defaults.
  UpdateInstallationAttributionRequest request;
  *request.mutable_attribution_info() = std::move(attributionInfo);
  auto upload = GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::UpdateInstallationAttributionInfo,
                            std::move(request), std::move(token));
  // A failure of the task surfaces at co_await, so that has to stand inside the try. Cancellation
  // that arrives as an exception ends here too.
  try {
    co_await upload;
  } catch (...) {
    // It is logged, and the next start sends it again.
  }
}

Task<DeleteMyCustomUserPropertiesResponse> ZephraneUserProperties::DeleteCustomUserPropertiesAsync(
    std::vector<std::string> userPropertiesNames, CancellationToken token) {
  DeleteMyCustomUserPropertiesRequest request;
  request.mutable_names()->Assign(userPropertiesNames.begin(), userPropertiesNames.end());
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::DeleteCustomUserProperty, std::move(request),
                     std::move(token));
}

Task<ListMyUserPropertiesResponse> ZephraneUserProperties::ListUserPropertiesAsync(std::vector<std::string> names,
                                                                                   CancellationToken token) {
  // Here too an empty list of names goes to the backend as it is.
  ListMyUserPropertiesRequest request;
  request.mutable_names()->Assign(names.begin(), names.end());
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::ListUserProperties, std::move(request),
                     std::move(token));
}

}  // namespace game
