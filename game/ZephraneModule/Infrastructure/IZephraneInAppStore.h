/*
 * Declares the two asynchronous calls to the backend's store: one lists what is on offer, the
 * other issues the invoice for a purchase. Requests and responses are the protocol's own messages,
 * not mapped to types of the game, so a change of the protocol reaches the callers directly.
 */
#pragma once

#include "engine/core/Task.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"

namespace game {

// The store's catalogue on the backend, and the invoices that purchases begin with.
class IZephraneInAppStore {
 public:
  using ListValuePropositionsRequest = zephrane::protocol::functional::economy::v1::ListValuePropositionsRequest;
  using ListValuePropositionsResponse = zephrane::protocol::functional::economy::v1::ListValuePropositionsResponse;
  using IssueInvoiceRequest = zephrane::protocol::functional::economy::v1::IssueInvoiceRequest;
  using IssueInvoiceResponse = zephrane::protocol::functional::economy::v1::IssueInvoiceResponse;

  virtual ~IZephraneInAppStore() = default;
  virtual engine::Task<ListValuePropositionsResponse> ListValuePropositionsIAP(ListValuePropositionsRequest request,
                                                                               engine::CancellationToken token) = 0;
  // Issues the invoice only; nothing in its signature reports a payment.
  virtual engine::Task<IssueInvoiceResponse> IssueInvoiceIAP(IssueInvoiceRequest request,
                                                             engine::CancellationToken token) = 0;
};

}  // namespace game
