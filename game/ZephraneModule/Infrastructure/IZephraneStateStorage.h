#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Task.h"
#include "zephrane/protocol/functional/statestorage/v1/state_storage_service.pb.h"

namespace game {

// Keeps pieces of the player's state on the backend, as texts by key.
class IZephraneStateStorage {
 public:
  using ListMyStatesResponse = zephrane::protocol::functional::statestorage::v1::ListMyStatesResponse;
  using GetMyStateResponse = zephrane::protocol::functional::statestorage::v1::GetMyStateResponse;
  using States = std::vector<std::pair<std::string, std::string>>;  // key and text, in the order of their sending

  virtual ~IZephraneStateStorage() = default;
  virtual engine::Task<ListMyStatesResponse> ListMyStatesAsync(engine::CancellationToken token) = 0;
  // Never fails: false tells that nothing is known to be saved.
  virtual engine::Task<bool> SaveMyStatesAsync(States dataToUpload, engine::CancellationToken token,
                                               std::function<void()> onResponseSucceed = {},
                                               std::function<void(std::exception_ptr)> onResponseFailed = {}) = 0;
  virtual engine::Task<GetMyStateResponse> GetMyStateAsync(std::string key, engine::CancellationToken token) = 0;
};

}  // namespace game
