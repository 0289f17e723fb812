#pragma once

#include <algorithm>

#include "engine/platform/StandIn.h"

namespace engine {

// How many calls to the stand-ins of outside services hold this text.
inline int CountCalls(std::string_view text) {
  const auto holdsText = [text](const std::string& call) { return call.find(text) != call.npos; };
  return static_cast<int>(std::ranges::count_if(StandIn::Calls(), holdsText));
}

}  // namespace engine
