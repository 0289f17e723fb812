#pragma once

#include <exception>
#include <functional>
#include <string>

namespace game::callbacks {

// A piece of work that reports its end through callbacks. Most of the game uses game::ICommand, which can be awaited.
class ICommand {
 public:
  virtual ~ICommand() = default;
  virtual void Execute() = 0;
  virtual void Undo() = 0;
  virtual bool IsAvailable() const = 0;
  // Commands of a lower priority value run first.
  virtual int Priority() const = 0;

  std::string Description;
  std::function<void()> OnSuccess;
  std::function<void(float)> OnProgressChanged;
  std::function<void(const std::exception&)> OnFail;
};

}  // namespace game::callbacks
