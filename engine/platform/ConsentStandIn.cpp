/*
 * Answers with a status for "DE" by default; only one without an error counts as initialized.
 */
#include "engine/platform/ConsentStandIn.h"

namespace engine {

Task<IConsent::Status> ConsentStandIn::Initialize() {
  Status usual;
  usual.countryCode = "DE";
  Status status = co_await Answer("Initialize", usual);
  _isInitialized = status.error.empty();
  co_return status;
}

}  // namespace engine
