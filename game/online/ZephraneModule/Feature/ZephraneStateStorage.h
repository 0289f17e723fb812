#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneStateStorage.h"

namespace game {

class ZephraneStateStorage final : public Object, public IZephraneStateStorage {
 public:
  explicit ZephraneStateStorage(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync(CancellationToken token) override;
  Task<bool> SaveMyStatesAsync(std::map<std::string, std::string> dataToUpload, CancellationToken token,
                               std::function<void()> onResponseSucceed,
                               std::function<void(std::exception_ptr)> onResponseFailed) override;
  Task<wire::statestorage::v1::GetMyStateResponse> GetMyStateAsync(std::string key, CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
