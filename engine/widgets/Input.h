#pragma once

#include <string>

#include "engine/core/Event.h"
#include "engine/core/Vector2.h"

namespace engine {

// Takes what the window hears from the player. It reaches the widgets in the next frame, in this order.
class Input {
 public:
  enum class Key { Erase, Enter, Panel };

  // Points are pixels from the bottom left.
  static void PointerMoved(Vector2 point);
  static void PointerDown(Vector2 point);
  static void PointerUp(Vector2 point);
  // Positive y turns towards the top.
  static void Wheel(Vector2 point, Vector2 turns);
  static void Typed(std::string text);
  static void KeyPressed(Key key);
  // Raised when the key for the testers' panel was pressed.
  static Event<>& PanelKey();
  static void FocusChanged(bool hasFocus);
  // Also stops the frames, once the components know, or lets them go on.
  static void PauseChanged(bool isPaused);

  // Whether somebody wants the keyboard; on a phone it then comes up.
  static bool WantsText();
};

}  // namespace engine
