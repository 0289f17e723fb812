#include "game/base/CommandsCommon/Feature/AsyncCompositeCommand.h"

#include "engine/core/Waits.h"

namespace game {

engine::Task<> AsyncCompositeCommand::ExecuteAsync(engine::CancellationToken token) {
  SetCurrentProgress(0);
  std::vector<engine::Task<>> tasks;
  for (const auto& command : _commands) tasks.push_back(ExecuteCommand(command, token));
  co_await engine::WhenAll(std::move(tasks));
  SetCurrentProgress(1);
}

}  // namespace game
