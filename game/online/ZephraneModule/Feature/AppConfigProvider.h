#pragma once

#include "game/online/ZephraneModule/Infrastructure/IAppConfigProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"

namespace game {

class AppConfigProvider final : public IAppConfigProvider {
 public:
  explicit AppConfigProvider(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}
  Task<wire::configstorage::v1::GetActiveConfigResponse> GetAppConfig(CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
