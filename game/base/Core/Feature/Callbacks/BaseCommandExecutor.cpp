#include "game/base/Core/Feature/Callbacks/BaseCommandExecutor.h"

#include "engine/data/Log.h"

namespace game::callbacks {

void BaseCommandExecutor::Initialize(std::vector<Command> commandsToExecute) {
  LetGo();
  _commands = std::move(commandsToExecute);
  std::stable_sort(_commands.begin(), _commands.end(), [](const Command& a, const Command& b) {
    return a && b ? a->Priority() < b->Priority() : !a && b;  // missing ones first
  });
  _hasFailures = false;
  _current = -1;
}

void BaseCommandExecutor::StartExecution() {
  while (_current + 1 < TotalCommands()) {
    const Command command = _commands[++_current];
    if (!command) {
      Log::Error("Found null command!");
      _hasFailures = true;
      continue;
    }
    if (!command->IsAvailable()) continue;
    _running = command;
    command->OnSuccess = [this] { Succeed(); };
    command->OnFail = [this](const std::exception& exception) { Fail(exception); };
    command->OnProgressChanged = [this](float progress) {
      if (OnCommandProgressChanged) OnCommandProgressChanged(_running, progress);
    };
    if (OnCommandStartedExecution) OnCommandStartedExecution(command);
    command->Execute();
    return;
  }
  if (OnAllCompleted) OnAllCompleted(!_hasFailures);
}

BaseCommandExecutor::Command BaseCommandExecutor::LetGo() {
  if (_running) {
    _running->OnSuccess = nullptr;
    _running->OnFail = nullptr;
    _running->OnProgressChanged = nullptr;
  }
  return std::exchange(_running, nullptr);
}

void BaseCommandExecutor::Succeed() {
  const auto caller = std::move(_running->OnSuccess);  // runs right now, and must outlive its own removal
  const Command command = LetGo();
  if (OnCommandCompleted) OnCommandCompleted(command);
  StartExecution();
}

void BaseCommandExecutor::Fail(const std::exception& exception) {
  const auto caller = std::move(_running->OnFail);  // the same
  const Command command = LetGo();
  Log::Error("Command failed! {} with message {}", command->Description, exception.what());
  _hasFailures = true;
  if (OnCommandFailed) OnCommandFailed(command, exception);
  command->Undo();
  StartExecution();
}

}  // namespace game::callbacks
