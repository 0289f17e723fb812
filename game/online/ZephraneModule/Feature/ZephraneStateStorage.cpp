#include "game/online/ZephraneModule/Feature/ZephraneStateStorage.h"

#include "engine/device/Device.h"
#include "game/online/ZephraneModule/Feature/GuardedCall.h"

namespace game {

using namespace wire::statestorage::v1;  // NOLINT: all messages here come from it

Task<ListMyStatesResponse> ZephraneStateStorage::ListMyStatesAsync(CancellationToken token) {
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::ListMyStatesAsync, ListMyStatesRequest(),
                     std::move(token));
}

Task<GetMyStateResponse> ZephraneStateStorage::GetMyStateAsync(std::string key, CancellationToken token) {
  GetMyStateRequest request;
  request.set_key(std::move(key));
  return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::GetMyStateAsync, std::move(request),
                     std::move(token));
}

Task<bool> ZephraneStateStorage::SaveMyStatesAsync(std::map<std::string, std::string> dataToUpload,
                                                   CancellationToken token, std::function<void()> onResponseSucceed,
                                                   std::function<void(std::exception_ptr)> onResponseFailed) {
  std::exception_ptr failure;
  try {
    SaveMyStatesRequest request;
    request.set_force(true);
    for (const auto& [key, text] : dataToUpload) {
      State& state = *request.add_states();
      state.set_key(key);
      state.set_string_value(text);
      state.set_app_version(engine::Device::Info().appVersion);
      state.set_state_version(1);
    }
    co_await ZephraneClientAPI::SaveMyStatesAsync(std::move(request), std::move(token));
    if (onResponseSucceed) onResponseSucceed();
    co_return true;
  } catch (...) {
    failure = std::current_exception();
  }
  if (onResponseFailed) onResponseFailed(failure);
  RpcExceptionHandler::PrintRpcExceptionDetails(failure, true);
  // The caller tries again; but without a new login all saves of a session that was ended would fail.
  _permissionDeniedHandler.PermissionDeniedCheck(failure, nullptr);
  co_return false;
}

}  // namespace game
