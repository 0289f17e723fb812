#include "engine/data/Log.h"
#include "game/base/Core/Feature/Callbacks/BaseCommandExecutor.h"

namespace game::callbacks {
namespace {

struct Step final : ICommand {
  Step(std::string name, int priority, std::string& log, bool fails = false, bool isAvailable = true)
      : priority(priority), log(log), fails(fails), isAvailable(isAvailable) {
    Description = std::move(name);
  }
  void Execute() override {
    log += Description;
    if (fails)
      OnFail(std::runtime_error("no"));
    else
      OnSuccess();
  }
  void Undo() override { log += "<"; }
  bool IsAvailable() const override { return isAvailable; }
  int Priority() const override { return priority; }
  const int priority;
  std::string& log;
  const bool fails, isAvailable;
};

TEST(CommandExecutor, RunsByPriorityUndoesFailuresAndGoesOn) {
  engine::LogCapture lines;
  std::string log;
  BaseCommandExecutor executor;
  executor.OnAllCompleted = [&](bool success) { log += success ? "+" : "-"; };
  executor.Initialize({std::make_shared<Step>("b", 5, log, true), std::make_shared<Step>("a", 1, log),
                       std::make_shared<Step>("x", 2, log, false, false), std::make_shared<Step>("c", 5, log)});
  executor.StartExecution();
  EXPECT_EQ(log, "ab<c-");
  EXPECT_TRUE(lines.Has("Command failed! b with message no"));
}

struct Download final : ICommand {
  void Execute() override {}
  void Undo() override {}
  bool IsAvailable() const override { return true; }
  int Priority() const override { return 0; }
};

TEST(CommandExecutor, MayEndBeforeItsCommand) {
  const auto download = std::make_shared<Download>();
  {
    BaseCommandExecutor executor;
    executor.Initialize({download});
    executor.StartExecution();
    EXPECT_TRUE(download->OnSuccess);
  }
  EXPECT_FALSE(download->OnSuccess || download->OnFail || download->OnProgressChanged);
}

}  // namespace
}  // namespace game::callbacks
