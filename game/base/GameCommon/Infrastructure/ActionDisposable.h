#pragma once

#include "engine/core/Container.h"

namespace game {

// Undoes something once: when it is disposed of, or at the latest when it dies. Disposing of it again is a mistake,
// which it logs.
class ActionDisposable final : public engine::IDisposable {
 public:
  explicit ActionDisposable(std::function<void()> action) : _action(std::move(action)) {}
  ActionDisposable(const ActionDisposable&) = delete;
  ActionDisposable& operator=(const ActionDisposable&) = delete;
  // What the action throws here goes to the log.
  ~ActionDisposable() override;
  void Dispose() override;

 private:
  std::function<void()> _action;
  bool _isDisposed = false;
  std::string _stackTrace;  // of the first disposal
};

}  // namespace game
