#pragma once

#include <string>

#include "engine/core/Event.h"

namespace game {

using StringEvent = Event<const std::string&>;
using IntEvent = Event<int>;

// Hands texts on to an event, if there is one, with the same words before each.
struct StringEventWithPrefix {
  void Invoke(const std::string& value) const {
    if (target) target->Raise(prefix + value);
  }
  std::string prefix;
  StringEvent* target = nullptr;
};

}  // namespace game
