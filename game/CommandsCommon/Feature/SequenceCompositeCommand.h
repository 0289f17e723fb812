#pragma once

#include "game/CommandsCommon/Feature/BaseCompositeCommand.h"
#include "game/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

// Runs its commands one after another. A command that throws an InitializationAbortedException ends it, and so does its
// own token; either way it completes normally, without reaching progress 1.
class SequenceCompositeCommand final : public BaseCompositeCommand {
 public:
  SequenceCompositeCommand(Commands commands, ILogService& logService, ICrashlyticsManager& crashlyticsManager)
      : BaseCompositeCommand(std::move(commands), logService), _crashlyticsManager(crashlyticsManager) {}

  engine::Task<> ExecuteAsync(engine::CancellationToken token) override;

 private:
  engine::Task<> ExecuteAll(engine::CancellationToken token);
  ICrashlyticsManager& _crashlyticsManager;
};

}  // namespace game
