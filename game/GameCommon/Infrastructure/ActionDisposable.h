#pragma once

#include "engine/core/Container.h"

namespace game {

// Switches off what was switched on, once: disposing it again is a mistake, which it logs.
class ActionDisposable final : public engine::IDisposable {
 public:
  explicit ActionDisposable(std::function<void()> action) : _action(std::move(action)) {}
  void Dispose() override;

 private:
  std::function<void()> _action;
  bool _isDisposed = false;
  std::string _stackTrace;  // of the first disposal
};

}  // namespace game
