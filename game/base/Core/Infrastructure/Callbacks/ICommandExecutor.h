#pragma once

#include <memory>
#include <vector>

#include "game/base/Core/Infrastructure/Callbacks/ICommand.h"

namespace game::callbacks {

// Runs commands one after another, by their priority. A failed one is undone, and the next runs.
class ICommandExecutor {
 public:
  using Command = std::shared_ptr<ICommand>;

  virtual ~ICommandExecutor() = default;
  virtual void Initialize(std::vector<Command> commandsToExecute) = 0;
  virtual void StartExecution() = 0;
  // Before the first command it is -1.
  virtual int CurrentCommandIndex() const = 0;
  virtual int TotalCommands() const = 0;

  std::function<void(const Command&)> OnCommandStartedExecution;
  std::function<void(const Command&)> OnCommandCompleted;
  std::function<void(const Command&, const std::exception&)> OnCommandFailed;
  std::function<void(const Command&, float)> OnCommandProgressChanged;
  std::function<void(bool)> OnAllCompleted;  // whether none failed
};

}  // namespace game::callbacks
