/*
 * Checks the container that the fixture fills with the game's modules. The tests resolve services
 * from it by interface, move them through engine signals, raised routes or stored values, and read
 * the effect from log lines, recorded platform calls or a second container. Subscriptions and
 * events must come in the written order, since the tests compare what happened before and after a
 * quit, a start or an update. Score and its serializer serve the preferences test, which needs a
 * small type of its own to store.
 */
#include <gmock/gmock.h>

#include "engine/scene/SceneTree.h"
#include "game/base/AntiFraudModule/Infrastructure/ICachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/base/CommandsCommon/Infrastructure/ICompositeCommandFactory.h"
#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/base/Core/Infrastructure/IBigNumberFormatter.h"
#include "game/base/Core/Infrastructure/IEventBus.h"
#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/base/Core/Infrastructure/Repositories.h"
#include "game/base/GameCommon/Infrastructure/IDisposablesCollector.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/IMultithreadedTaskQueueProcessor.h"
#include "game/base/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/base/GameCommon/Infrastructure/IWeightedSelectionService.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/base/Helpers/Infrastructure/IUnbiasedTime.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/Configurations/Infrastructure/IConfigsProxyResolver.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSenderServiceWrapper.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/IPlaytimeAnalyticsService.h"
#include "game/player/UserProfile/Infrastructure/IUserActivityService.h"
#include "tests/GameModules.h"

namespace game {
namespace {

struct Score {
  int points = 0;
};
struct ScoreText final : ISerializer<std::string, Score> {
  std::string SerializeObject(const Score& value) override { return std::to_string(value.points); }
  // Empty text means that there is no value, and it must not reach std::stoi, which throws when it
  // finds no number. The text "7" gives a Score of 7 points.
  std::optional<Score> DeserializeObject(const std::string& text) override {
    return text.empty() ? std::nullopt : std::optional(Score{std::stoi(text)});
  }
};

using Modules = GameModules;

// A module that lacks a service, or takes one wrongly, is named here.
TEST_F(Modules, EverythingBoundCanBeMade) { EXPECT_EQ(project.MakeAll(), std::vector<std::string>()); }

TEST_F(Modules, StartWithTheLogAndEndWithTheApplicationsEvents) {
  // The whole list is compared, so one more line logged while the modules are installed fails the
  // test too.
  EXPECT_EQ(lines.Lines(), std::vector<std::string>{"info: [LogService] Active log types: Exception"});
  std::string log;
  IApplicationEventsProvider& events = project.Resolve<IApplicationEventsProvider>();
  const auto focus = events.OnApplicationFocus.Subscribe([&](bool hasFocus) { log += hasFocus ? "+" : "-"; });
  const auto quit = events.OnApplicationQuit.Subscribe([&] { log += "quit"; });
  engine::SceneTree::SetFocus(false);
  engine::SceneTree::SetFocus(true);
  engine::SceneTree::Quit();
  // Losing focus and regaining it have added "-+" by now and the quit "quit"; this later loss must
  // add nothing, or the log would end in another "-".
  engine::SceneTree::SetFocus(false);
  EXPECT_EQ(log, "-+quit");
}

TEST_F(Modules, CrashReportsKnowTheScreenThatOpenedLast) {
  INavigation& navigation = project.Resolve<INavigation>();
  const auto open = [&](const Route& route) { navigation.OnOpenWindowHandler().Raise(route); };
  // The lobby opens before there is consent and before the crash reports start, so this route must
  // not be sent, not even later on. The popup opened after the start must be.
  open(NavigationRoutes::LobbyScene);
  GiveConsent();
  const Task<> starting = project.Resolve<ICrashlyticsManager>().Initialize("42");
  EXPECT_TRUE(Loop::RunUntil([&] { return starting.IsFinished(); }));
  open(NavigationRoutes::GameplaySettingsPopup);
  EXPECT_EQ(engine::StandIn::Calls().back(),
            R"({"call":"CrashReports.SetKey","key":"Popup","value":"Gameplay Settings Popup"})");
  const auto isAboutScene = [](const std::string& call) { return call.find("Lobby Scene") != std::string::npos; };
  EXPECT_TRUE(std::none_of(engine::StandIn::Calls().begin(), engine::StandIn::Calls().end(), isAboutScene));
}

TEST_F(Modules, APreferencesRepositoryOutlivesItsRun) {
  project.Bind<ISerializer<std::string, Score>>().To<ScoreText>().AsSingle();
  EXPECT_EQ(project.Resolve<IPreferencesRepository<Score>>().Get().points, 0);
  // Reading a repository that has nothing stored also writes the default, under the name of the
  // type.
  EXPECT_EQ(engine::Prefs::GetText("Score"), "0");
  project.Resolve<IPreferencesRepository<Score>>().Update({7});
  // A second container plays the next run. It shares no services with the first, so the 7 can
  // reach it through the stored preferences alone; the serializer has to be bound again for the
  // same reason.
  engine::Container next;
  InstallModules(next);
  next.Bind<ISerializer<std::string, Score>>().To<ScoreText>().AsSingle();
  EXPECT_EQ(next.Resolve<IPreferencesRepository<Score>>().Get().points, 7);
}

}  // namespace
}  // namespace game
