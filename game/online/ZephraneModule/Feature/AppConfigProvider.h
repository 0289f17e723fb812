#pragma once

#include "game/online/ZephraneModule/Infrastructure/IAppConfigProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"

namespace game {

class AppConfigProvider final : public IAppConfigProvider {
 public:
  explicit AppConfigProvider(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}
  engine::Task<wire::configstorage::v1::GetActiveConfigResponse> GetAppConfig(engine::CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
