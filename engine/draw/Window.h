#pragma once

#include <memory>
#include <string>

namespace engine {

// The window of the game. It hands on what the player does, and shows the scene whenever that has changed.
class Window {
 public:
  // Opens at the largest size of a phone's shape that fits the display. Throws where there is no display.
  explicit Window(const std::string& title);
  ~Window();

  static bool IsOpen();

  // Runs the game until it quits or the window is closed.
  void Run();

 private:
  struct State;
  std::unique_ptr<State> _state;
};

}  // namespace engine
