#pragma once

#include <optional>

#include "engine/core/Cancellation.h"

namespace game {

// A source that is cancelled with either token; views give the token of their own destruction as the second.
inline engine::LinkedTokenSource CreateLinkedTokenSource(CancellationToken token, CancellationToken destroyToken) {
  return engine::LinkTokens(std::move(token), std::move(destroyToken));
}

// Ends what a service or presenter waits for; nothing happens where there is no source.
inline void CancelAndDispose(std::optional<CancellationTokenSource>& source) {
  if (!source) return;
  CancellationTokenSource ending = std::move(*source);
  source.reset();
  ending.request_stop();
}

}  // namespace game
