/*
 * Runs commands one after another in ascending priority. StartExecution starts one command and
 * returns; that command's success or failure handler calls it again for the next, until the list
 * is used up and OnAllCompleted reports whether the run had no failure. Initialize must come
 * before a run, since it fills the list and resets the position.
 */
#include "game/Core/Feature/Callbacks/BaseCommandExecutor.h"

#include <fmt/format.h>

#include "engine/data/Log.h"

namespace game::callbacks {

void BaseCommandExecutor::Initialize(std::vector<Command> commandsToExecute) {
  _commands = std::move(commandsToExecute);
  // The sort is stable, so equal priorities keep their given order: 2, 1, 1 runs as second, third,
  // first.
  std::stable_sort(_commands.begin(), _commands.end(), [](const Command& a, const Command& b) {
    return a && b ? a->Priority() < b->Priority() : !a && b;  // missing ones first
  });
  _hasFailures = false;
  _current = -1;
}

void BaseCommandExecutor::StartExecution() {
  while (_current + 1 < TotalCommands()) {
    // The index moves on before Execute, because a command that finishes inside it re-enters this
    // method and must find the next one.
    const Command command = _commands[++_current];
    if (!command) {
      engine::Log::Error("Found null command!");
      _hasFailures = true;
      continue;
    }
    // An unavailable command is skipped without counting as a failure.
    if (!command->IsAvailable()) continue;
    const std::weak_ptr<ICommand> weak = command;  // a command must not keep itself alive
    command->OnSuccess = [this, weak] { Succeed(weak.lock()); };
    command->OnFail = [this, weak](const std::exception& exception) { Fail(weak.lock(), exception); };
    command->OnProgressChanged = [this, weak](float progress) {
      if (OnCommandProgressChanged) OnCommandProgressChanged(weak.lock(), progress);
    };
    if (OnCommandStartedExecution) OnCommandStartedExecution(command);
    command->Execute();
    return;
  }
  if (OnAllCompleted) OnAllCompleted(!_hasFailures);
}

void BaseCommandExecutor::Succeed(const Command& command) {
  // The handler that runs right now must outlive its own removal.
  const auto running = std::move(command->OnSuccess);
  command->OnSuccess = nullptr;
  command->OnFail = nullptr;
  if (OnCommandCompleted) OnCommandCompleted(command);
  StartExecution();
}

void BaseCommandExecutor::Fail(const Command& command, const std::exception& exception) {
  engine::Log::Error("Command failed! {} with message {}", command->Description, exception.what());
  const auto running = std::move(command->OnFail);
  command->OnSuccess = nullptr;
  command->OnFail = nullptr;
  _hasFailures = true;
  if (OnCommandFailed) OnCommandFailed(command, exception);
  // Listeners hear of the failure first, and the undo is called before the next command starts.
  command->Undo();
  StartExecution();
}

}  // namespace game::callbacks
