#pragma once

#include "game/online/ZephraneModule/Feature/GuardedCall.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneInAppStore.h"

namespace game {

class ZephraneInAppStore final : public IZephraneInAppStore {
 public:
  explicit ZephraneInAppStore(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  Task<wire::economy::v1::ListValuePropositionsResponse> ListValuePropositionsIAP(
      wire::economy::v1::ListValuePropositionsRequest request, CancellationToken token) override {
    return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::ListValuePropositionsIAP, std::move(request),
                       std::move(token));
  }
  Task<wire::economy::v1::IssueInvoiceResponse> IssueInvoiceIAP(wire::economy::v1::IssueInvoiceRequest request,
                                                                CancellationToken token) override {
    return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::IssueInvoiceIAP, std::move(request),
                       std::move(token));
  }

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
