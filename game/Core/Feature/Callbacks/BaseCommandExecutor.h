/*
 * Keeps the command list, the position and the failure flag between calls, because a run is
 * carried on from the commands' own handlers.
 */
#pragma once

#include "game/Core/Infrastructure/Callbacks/ICommandExecutor.h"

namespace game::callbacks {

class BaseCommandExecutor final : public ICommandExecutor {
 public:
  void Initialize(std::vector<Command> commandsToExecute) override;
  void StartExecution() override;
  int CurrentCommandIndex() const override { return _current; }
  int TotalCommands() const override { return static_cast<int>(_commands.size()); }

 private:
  void Succeed(const Command& command);
  void Fail(const Command& command, const std::exception& exception);

  std::vector<Command> _commands;
  bool _hasFailures = false;
  // Stays at -1 until a run reaches a command, and rests on the last index afterwards.
  int _current = -1;
};

}  // namespace game::callbacks
