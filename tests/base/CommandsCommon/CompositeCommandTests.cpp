#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "game/base/CommandsCommon/Feature/CommandsCommonGlobalInstaller.h"
#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/base/GameCommon/Infrastructure/InitializationAbortedException.h"
#include "tests/outside/CrashlyticsModule/CrashReports.h"

namespace game {
namespace {

std::string journal;

enum class Way { End, Wait, Fail, Abort, Cancel };

template <char name, Way way = Way::End>
struct Step final : Object, ICommand {
  Task<> ExecuteAsync(CancellationToken token) override {
    journal += name;
    if (way == Way::Wait) co_await engine::NextFrame(token);
    if (way == Way::Fail) throw std::runtime_error("broken");
    if (way == Way::Abort) throw InitializationAbortedException("enough");
    if (way == Way::Cancel) throw engine::OperationCanceledException();
  }
};

class CompositeCommands : public testing::Test {
 protected:
  CompositeCommands() {
    journal.clear();
    container.Bind<ICrashlyticsManager>().ToInstance(crashReports);
    container.Install<CommandsCommonGlobalInstaller>();
  }
  ~CompositeCommands() override { Loop::Shutdown(); }

  // Runs the composite to its end and tells the progress it reported.
  std::vector<float> Run(ICompositeCommand& command, CancellationToken token = {}) {
    std::vector<float> progress;
    const auto subscription = command.OnProgressChanged.Subscribe([&](float value) { progress.push_back(value); });
    const Task<> run = command.ExecuteAsync(token);
    EXPECT_TRUE(Loop::RunUntil([&] { return run.IsFinished(); }));
    return progress;
  }
  ICompositeCommand& Find(const std::string& id) { return container.Resolve<ICompositeCommandFactory>().Create(id); }

  engine::LogCapture lines;
  CrashReports crashReports;
  engine::Container container;
};

TEST_F(CompositeCommands, ASequenceGoesOnAfterFailuresAndCancellations) {
  CreateCompositeCommand(container, "id")
      .AddCommand<Step<'a', Way::Wait>>()
      .AddCommand<Step<'b', Way::Fail>>()
      .AddCommand<Step<'c', Way::Cancel>>()
      .AddCommand<Step<'d'>>()
      .BindAsSequence();
  EXPECT_EQ(Run(Find("id")), (std::vector<float>{0, 0.25f, 0.5f, 0.75f, 1, 1}));
  EXPECT_EQ(journal, "abcd");
  EXPECT_TRUE(lines.Has("exception: broken"));
  EXPECT_TRUE(lines.Has("error: Command ProgressCommandAdapter was cancelled"));
  EXPECT_TRUE(lines.Has("Command Step executed in"));
}

TEST_F(CompositeCommands, ASequenceStopsWhereACommandAborts) {
  CreateCompositeCommand(container, "id")
      .AddCommand<Step<'a'>>()
      .AddCommand<Step<'b'>>()
      .AddCommand<Step<'c', Way::Abort>>()
      .AddCommand<Step<'d'>>()
      .AddCommand<Step<'e'>>()
      .BindAsSequence();
  Run(Find("id"));
  EXPECT_EQ(journal, "abc");
  EXPECT_THAT(crashReports.messages, testing::ElementsAre("SequenceCompositeCommand aborted: enough"));
  EXPECT_TRUE(lines.Has("error: Sequence aborted intentionally: enough"));
  EXPECT_FLOAT_EQ(Find("id").CurrentProgress(), 0.6f);

  journal.clear();
  Run(Find("id"));  // a and b have done their work
  EXPECT_EQ(journal[0], 'c');
}

TEST_F(CompositeCommands, ACancelledSequenceStopsBeforeItsNextCommand) {
  CreateCompositeCommand(container, "id").AddCommand<Step<'a'>>().BindAsSequence();
  CancellationTokenSource source;
  source.request_stop();
  EXPECT_EQ(Run(Find("id"), source.get_token()), std::vector<float>{0});
  EXPECT_EQ(journal, "");
  EXPECT_TRUE(lines.Has("error: SequenceCompositeCommand was cancelled: "));
}

TEST_F(CompositeCommands, SideBySideCommandsStartTogetherAndReportOnceInEveryRun) {
  CreateCompositeCommand(container, "id").AddCommand<Step<'a', Way::Wait>>().AddCommand<Step<'b'>>().BindAsAsync();
  EXPECT_EQ(Run(Find("id")), (std::vector<float>{0, 0.5f, 1, 1}));
  // The commands are the same as before and still count as done.
  EXPECT_EQ(Run(Find("id")), (std::vector<float>{0, 1, 1, 1}));
  EXPECT_EQ(journal, "abab");
}

}  // namespace
}  // namespace game
