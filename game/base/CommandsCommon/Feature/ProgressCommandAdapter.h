#pragma once

#include "game/base/CommandsCommon/Infrastructure/IProgressCommand.h"

namespace game {

// Gives a plain command a progress: 0 until it ends, in whatever way, then 1.
class ProgressCommandAdapter final : public Object, public IProgressCommand {
 public:
  ProgressCommandAdapter(std::shared_ptr<ICommand> command, std::string name)
      : _command(std::move(command)), _name(std::move(name)) {}

  Task<> ExecuteAsync(CancellationToken token) override;
  float CurrentProgress() const override { return _currentProgress; }
  std::string Name() const override { return _name; }

 private:
  const std::shared_ptr<ICommand> _command;
  const std::string _name;
  float _currentProgress = 0;
};

}  // namespace game
