#pragma once

#include <map>

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/statestorage/v1/state_storage_service.pb.h"

namespace game {

// Keeps texts under their keys on the backend, for each player.
class IZephraneStateStorage {
 public:
  virtual ~IZephraneStateStorage() = default;
  virtual Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync(CancellationToken token = {}) = 0;
  // Never fails: the result and the callbacks tell whether the texts are saved.
  virtual Task<bool> SaveMyStatesAsync(std::map<std::string, std::string> dataToUpload, CancellationToken token = {},
                                       std::function<void()> onResponseSucceed = nullptr,
                                       std::function<void(std::exception_ptr)> onResponseFailed = nullptr) = 0;
  virtual Task<wire::statestorage::v1::GetMyStateResponse> GetMyStateAsync(std::string key,
                                                                           CancellationToken token = {}) = 0;
};

}  // namespace game
