#pragma once

#include "engine/core/Waits.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Pointer.h"

namespace game {

// Whether a press began in this frame.
inline bool IsInteractionDetected() { return engine::Pointer::Pressed(); }

// Ends when the next press begins, wherever that is. The press does what it would do anyway.
inline Task<> NextPress(CancellationToken token) { return engine::Until(IsInteractionDetected, std::move(token)); }

// Whether the pointer is over a button, even where something covers it.
inline bool IsPointerOverUIElement(const engine::Button& button) {
  const auto under = engine::Pointer::WidgetsUnder();
  return std::any_of(under.begin(), under.end(), [&](const auto& object) { return object == &button.Owner(); });
}

}  // namespace game
