#include "game/base/GameCommon/Infrastructure/InitializationAbortedException.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/start/SplashModule/Feature/BackendCommands.h"
#include "game/start/SplashModule/Feature/ConfigurationCommands.h"
#include "game/start/SplashModule/Feature/ContentCommands.h"
#include "game/start/SplashModule/Feature/PlayerCommands.h"
#include "tests/GameModules.h"
#include "tests/start/SplashModule/ScriptedLogin.h"

namespace game {
namespace {

using engine::Player;

using StartSteps = GameModules;

struct LevelPacks final : ILevelsPreloadService {
  explicit LevelPacks(int failures) : failures(failures) {}
  Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string>, std::string, CancellationToken) override {
    // Compares the value from before the decrement. With 4 failures the first four calls see 4, 3,
    // 2 and 1 and give false; the fifth sees 0 and gives true.
    return CompletedTask(failures-- <= 0);
  }
  Task<> RunPrefetchManualAsync(PreloadReason, std::vector<std::string>, CancellationToken) override {
    return CompletedTask();
  }
  Task<bool> EnsurePreloadNextPackAsync(PreloadReason, LevelGroup, std::string, CancellationToken) override {
    return CompletedTask(true);
  }
  Task<bool> EnsurePreloadPackAsync(PreloadReason, LevelGroup, std::string, int, int, CancellationToken) override {
    return CompletedTask(true);
  }
  Task<bool> EnsurePreloadForGroupAsync(PreloadReason, LevelGroup, std::string, CancellationToken) override {
    return CompletedTask(true);
  }
  int failures;
};

// How a step ended: "done", "aborted", or nothing yet.
Task<> Note(Task<> step, std::string& end) {
  try {
    co_await step;
    end = "done";
  } catch (const InitializationAbortedException&) {
    end = "aborted";
  }
}

TEST_F(StartSteps, LevelsAreTriedFiveTimes) {
  // The loading screen tells of the fifth failure.
  for (const auto& [failures, expected] : {std::pair(4, "done"), std::pair(5, "aborted")}) {
    LevelPacks packs(failures);
    StartupLevelsCommand command(packs, project.Resolve<ILanguageService>(), project.Resolve<INavigation>());
    std::string end;
    Note(command.ExecuteAsync({}), end).Forget();
    // Each of the first four failures shows a popup, and closing it starts the next try. Both
    // cases therefore take the same four clicks and differ only in what the fifth try brings.
    for (int popup = 0; popup < 4; ++popup) {
      EXPECT_EQ(end, "");
      Loop::RunFor(0.4);
      Player::Click("closeButton");
    }
    Loop::RunFor(0.3);
    EXPECT_EQ(end, expected);
  }
}

struct UnreadableProfile final : IUserProfile {
  bool Inited() const override { return false; }
  std::string UserId() const override { return ""; }
  bool IsUserNewlyCreated() const override { return false; }
  bool IsTestUser() const override { return false; }
  DateTime UserCreationDate() const override { return {}; }
  // Does nothing, so Inited stays false even after a command has called it.
  void Initialize() override {}
  Task<> UploadCachedDataAsync(float) override { return CompletedTask(); }
  // A command that reads records in spite of Inited gets a different exception from the one the
  // test expects.
  ProfileRecord& Find(std::type_index) const override { throw std::logic_error("no records"); }
  void Store(ProfileRecord&) override {}
};

TEST_F(StartSteps, NothingGoesOnWithoutThePlayersRecords) {
  UnreadableProfile profile;
  UserProfileCommand command(profile, project.Resolve<IUserActivityService>());
  // The exception has to come out of the call itself, as the loop is not run here.
  EXPECT_THROW(command.ExecuteAsync({}), InitializationAbortedException);  // and not an endless wait
}

struct BrokenStore final : IStoreInitializerService {
  Task<> Initialize(CancellationToken token) override {
    // Fails only after a second, when the command that began the initialization has long finished
    // and the other one is waiting.
    co_await engine::Delay(1, token);
    throw std::runtime_error("no store");
  }
  bool Initialized() const override { return false; }
};

TEST_F(StartSteps, TheGameGoesOnWithoutAStoreThatFails) {
  BrokenStore store;
  // Both commands get the same object, which links the wait to the initialization begun before it.
  StoreStart start;
  const auto begin = std::make_shared<InitializeInAppProductsCommand>(store, start);
  // Beginning does not wait for the store: the task is finished before the loop has run at all.
  EXPECT_TRUE(begin->ExecuteAsync({}).IsFinished());
  WaitInitializeInAppProductsCommand wait(store, start);
  const Task<> waiting = wait.ExecuteAsync({});
  // The store fails after 1 s, so the wait is still on at 0.9 s and over by 1.1 s. The failure
  // ends the wait just as success would.
  Loop::RunFor(0.9);
  EXPECT_FALSE(waiting.IsFinished());
  Loop::RunFor(0.2);
  EXPECT_TRUE(waiting.IsFinished());
}

struct TooOld final : IVersionUpdateController {
  bool AppVersionLessThen(const std::string&) const override { return true; }
  bool CheckValidAppVersion() override { return false; }
};

TEST_F(StartSteps, AVersionThatIsTooOldHoldsTheStartForGood) {
  TooOld versions;
  CancellationTokenSource start;
  // The command is a temporary and is gone after this statement, while its task lives on in step.
  const Task<> step = CheckValidVersionCommand(versions).ExecuteAsync(start.get_token());
  // Even a cancelled start does not finish this step, unlike the login step, which ends when its
  // token is stopped.
  start.request_stop();
  Loop::RunFor(1);
  EXPECT_FALSE(step.IsFinished());
}

struct Properties final : IZephraneUserProperties {
  Task<wire::account::v1::UpdateMyCustomUserPropertiesResponse> UpdateCustomUserPropertiesAsync(
      std::vector<wire::account::v1::UserProperty>, CancellationToken) override {
    return CompletedTask(wire::account::v1::UpdateMyCustomUserPropertiesResponse());
  }
  Task<wire::account::v1::ListMyCustomUserPropertiesResponse> ListCustomUserPropertiesAsync(
      CancellationToken) override {
    return CompletedTask(wire::account::v1::ListMyCustomUserPropertiesResponse());
  }
  // Keeps the message as text, so that a test compares all the fields that are set in one go.
  Task<> UpdateInstallationAttributionInfoAsync(wire::account::v1::AttributionInfo info, CancellationToken) override {
    sent.push_back(info.ShortDebugString());
    return CompletedTask();
  }
  Task<wire::account::v1::DeleteMyCustomUserPropertiesResponse> DeleteCustomUserPropertiesAsync(
      std::vector<std::string>, CancellationToken) override {
    return CompletedTask(wire::account::v1::DeleteMyCustomUserPropertiesResponse());
  }
  Task<wire::account::v1::ListMyUserPropertiesResponse> ListUserPropertiesAsync(std::vector<std::string>,
                                                                                CancellationToken) override {
    return CompletedTask(wire::account::v1::ListMyUserPropertiesResponse());
  }
  std::vector<std::string> sent;
};

TEST_F(StartSteps, TheBackendHearsOnceWhereThePlayerCameFrom) {
  ScriptedCampaign campaign;
  Properties properties;
  engine::StandIn::Script("Attribution.InstallationId", {"\"\""});
  const auto command =
      std::make_shared<UpdateAttributionInfoCommand>(campaign, project.Resolve<engine::IAttribution>(), properties);
  command->ExecuteAsync({}).Forget();
  // The command has run, but there is nothing to send before the attribution data arrive.
  EXPECT_TRUE(properties.sent.empty());
  const IAttributionWrapper::ConversionData data{{"campaign", ""}, {"media_source", "radio"}};
  campaign.OnAttributionDataReceived.Raise(data);
  // The same data come a second time, and the single entry below shows that they are not sent
  // again. The media source reaches the backend as the partner.
  campaign.OnAttributionDataReceived.Raise(data);
  EXPECT_EQ(properties.sent, std::vector<std::string>{R"(partner: "radio")"});
}

}  // namespace
}  // namespace game
