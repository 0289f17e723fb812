#pragma once

namespace game {

// A view that can keep all taps from a screen.
class IInputBlockable {
 public:
  virtual ~IInputBlockable() = default;
  virtual void BlockInput() = 0;
  virtual void UnblockInput() = 0;
};

// Blocks a screen's input until as many have asked to unblock it as asked to block it. Each request to the container
// makes a new one: the screen's owner hands its own on to all presenters.
class IScreenLockController {
 public:
  virtual ~IScreenLockController() = default;
  // Requests that come after the end of the view only count.
  virtual void Initialize(IInputBlockable& view) = 0;
  virtual void RequestBlockInput() = 0;
  virtual void RequestUnblockInput() = 0;
};

}  // namespace game
