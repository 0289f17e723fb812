#include "game/online/ZephraneModule/Feature/ZephraneInAppStore.h"

namespace game {

Task<wire::economy::v1::IssueInvoiceResponse> ZephraneInAppStore::IssueInvoiceIAP(
    wire::economy::v1::IssueInvoiceRequest request, CancellationToken token) {
  std::exception_ptr failure;
  try {
    co_return co_await ZephraneClientAPI::IssueInvoiceIAP(request, token);
  } catch (...) {
    failure = std::current_exception();
  }
  RpcExceptionHandler::PrintRpcExceptionDetails(failure, true);
  engine::CompletionSource<> login;
  const auto goOn = [login]() mutable { login.SetResult(); };
  if (!_permissionDeniedHandler.PermissionDeniedCheck(failure, goOn)) std::rethrow_exception(failure);
  co_await login.Wait(token);
  co_return co_await ZephraneClientAPI::IssueInvoiceIAP(std::move(request), std::move(token));
}

}  // namespace game
