#include "game/online/ZephraneModule/Feature/AppConfigProvider.h"

#include "game/online/ZephraneModule/Feature/GuardedCall.h"

namespace game {

Task<wire::configstorage::v1::GetActiveConfigResponse> AppConfigProvider::GetAppConfig(CancellationToken token) {
  wire::configstorage::v1::GetActiveConfigRequest request;
  request.set_key("AppConfig");
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::GetAppConfigAsync, std::move(request),
                     std::move(token));
}

}  // namespace game
