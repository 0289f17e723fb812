#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"

namespace game {

// The backend's store: what is on offer, and the invoice that a purchase begins with.
class IZephraneInAppStore {
 public:
  virtual ~IZephraneInAppStore() = default;
  virtual Task<wire::economy::v1::ListValuePropositionsResponse> ListValuePropositionsIAP(
      wire::economy::v1::ListValuePropositionsRequest request, CancellationToken token = {}) = 0;
  virtual Task<wire::economy::v1::IssueInvoiceResponse> IssueInvoiceIAP(wire::economy::v1::IssueInvoiceRequest request,
                                                                        CancellationToken token = {}) = 0;
};

}  // namespace game
