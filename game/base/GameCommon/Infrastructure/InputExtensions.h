#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Pointer.h"

namespace game {

// Whether a press began in this frame.
inline bool IsInteractionDetected() { return engine::Pointer::Pressed(); }

// Whether the pointer is over a button, even where something covers it.
inline bool IsPointerOverUIElement(const engine::Button& button) {
  const auto under = engine::Pointer::WidgetsUnder();
  return std::any_of(under.begin(), under.end(), [&](const auto& object) { return object == &button.Owner(); });
}

}  // namespace game
