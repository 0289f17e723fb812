#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/configstorage/v1/config_storage_service.pb.h"

namespace game {

// Asks the backend for the configuration that is in force now; the game itself goes by the login bundle's.
class IAppConfigProvider {
 public:
  virtual ~IAppConfigProvider() = default;
  virtual Task<wire::configstorage::v1::GetActiveConfigResponse> GetAppConfig(CancellationToken token = {}) = 0;
};

}  // namespace game
