#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneStateStorage.h"

namespace game {

class ZephraneStateStorage final : public engine::Object, public IZephraneStateStorage {
 public:
  explicit ZephraneStateStorage(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  engine::Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync(
      engine::CancellationToken token) override;
  engine::Task<bool> SaveMyStatesAsync(std::map<std::string, std::string> dataToUpload, engine::CancellationToken token,
                                       std::function<void()> onResponseSucceed,
                                       std::function<void(std::exception_ptr)> onResponseFailed) override;
  engine::Task<wire::statestorage::v1::GetMyStateResponse> GetMyStateAsync(std::string key,
                                                                           engine::CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
