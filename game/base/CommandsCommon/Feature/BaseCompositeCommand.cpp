#include "game/base/CommandsCommon/Feature/BaseCompositeCommand.h"

#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/TypeName.h"
#include "game/base/GameCommon/Infrastructure/InitializationAbortedException.h"

namespace game {

std::string BaseCompositeCommand::Name() const { return ShortTypeName(typeid(*this)); }

void BaseCompositeCommand::SetCurrentProgress(float progress) {
  _currentProgress = progress;
  OnProgressChanged.Raise(progress);
}

void BaseCompositeCommand::UpdateProgress() {
  float sum = 0;
  for (const auto& command : _commands) sum += command->CurrentProgress();
  SetCurrentProgress(sum / static_cast<float>(_commands.size()));
}

Task<> BaseCompositeCommand::ExecuteCommand(std::shared_ptr<IProgressCommand> command, CancellationToken token) {
  const Subscription subscription = command->OnProgressChanged.Subscribe([this](float) { UpdateProgress(); });
  try {
    co_await command->ExecuteAsync(token);
  } catch (const InitializationAbortedException&) {
    throw;
  } catch (const engine::OperationCanceledException& exception) {
    const IProgressCommand& child = *command;
    Log::Error("Command {} was cancelled: {}", ShortTypeName(typeid(child)), exception.what());
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
}

}  // namespace game
