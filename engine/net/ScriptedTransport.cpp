/*
 * Notes each request, waits out the delay, then lets the script make the answer.
 */
#include "engine/net/ScriptedTransport.h"

#include "engine/core/Waits.h"

namespace engine {

Task<HttpAnswer> ScriptedTransport::Send(HttpRequest request, CancellationToken token) {
  requests.push_back(request);
  co_await Delay(seconds, token);
  co_return script(request);
}

}  // namespace engine
