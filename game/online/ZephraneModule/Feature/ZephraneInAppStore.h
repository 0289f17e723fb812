#pragma once

#include "game/online/ZephraneModule/Feature/GuardedCall.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneInAppStore.h"

namespace game {

class ZephraneInAppStore final : public Object, public IZephraneInAppStore {
 public:
  explicit ZephraneInAppStore(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  Task<wire::economy::v1::ListValuePropositionsResponse> ListValuePropositionsIAP(
      wire::economy::v1::ListValuePropositionsRequest request, CancellationToken token) override {
    return GuardedCall(_permissionDeniedHandler, ZephraneClientAPI::ListValuePropositionsIAP, std::move(request),
                       std::move(token));
  }
  // Whoever comes back after a long break may buy before the new login. The invoice then comes after it.
  Task<wire::economy::v1::IssueInvoiceResponse> IssueInvoiceIAP(wire::economy::v1::IssueInvoiceRequest request,
                                                                CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
