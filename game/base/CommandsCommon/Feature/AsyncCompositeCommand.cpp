#include "game/base/CommandsCommon/Feature/AsyncCompositeCommand.h"

#include "engine/core/Waits.h"

namespace game {

Task<> AsyncCompositeCommand::ExecuteAsync(CancellationToken token) {
  SetCurrentProgress(0);
  std::vector<Task<>> tasks;
  for (const auto& command : _commands) tasks.push_back(ExecuteCommand(command, token));
  co_await engine::WhenAll(std::move(tasks));
  SetCurrentProgress(1);
}

}  // namespace game
