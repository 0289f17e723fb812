/*
 * Starts the whole game under good and bad conditions and checks that it reaches the lobby: with a
 * slow or silent network, a broken template, damaged or unwritable data, and on several screen
 * sizes. Tests script the network, the assets or the data folder and then run the loop until a
 * state or a view appears. Several start the game more than once, because the later start has to
 * work with what the earlier one left in the data folder. The order of starting, disturbing and
 * waiting is therefore part of each test.
 */
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/device/Device.h"
#include "engine/platform/StandIn.h"
#include "engine/templates/Assets.h"
#include "engine/widgets/Text.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

// Within this class the name Start means the class itself and hides the inherited method, which is
// why the tests write WholeGame::Start().
class Start : public WholeGame {
 protected:
  // What the loading screen shows, or -1 when it is gone.
  static int Percent() {
    // The text must begin with a number: std::stoi reads the leading digits and ignores what
    // follows, so "97%" would give 97, and it throws when there are none.
    if (!engine::Player::IsThere("progressText")) return -1;
    return std::stoi(engine::Player::Find("progressText").Get<engine::Text>()->GetText());
  }
};

TEST_F(Start, FillsTheBarAndOpensTheLobbyOnce) {
  WholeGame::Start();
  int lobbies = 0;
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
      [&](const Route& route) { lobbies += route == NavigationRoutes::LobbyScene; });
  int last = 0;
  // Begins at 0 without reading the screen and ends when Percent returns -1. The values 0, 40,
  // 100, -1 leave 100 in last, so the check after the loop proves that the bar was full before it
  // went away. Standing still is allowed, going back is not.
  for (int percent = 0; percent >= 0; Loop::Step(), percent = Percent()) {
    EXPECT_GE(percent, last);
    last = percent;
    // Ends the test if the bar never goes away, as the loop has no other limit.
    ASSERT_LT(engine::Time::Real(), 60);
  }
  EXPECT_EQ(last, 100);
  // Runs on for a second so that a second opening of the lobby would still be counted.
  Loop::RunFor(1);
  EXPECT_EQ(lobbies, 1);
  EXPECT_EQ(Service<IGlobalStateManager>().CurrentState(), GameState::Lobby);
  EXPECT_EQ(Errors(), Lines());
  engine::Player::Shoot("start-lobby");
}

TEST_F(Start, OpensTheLobbyOnceAlsoWhereAFrameIsLongWhileTheBarWaits) {
  WholeGame::Start();
  SetNetwork([](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
    // The sign-in fails with a connection error during the first seven seconds, which keeps the
    // start waiting. For other requests the handler gives no answer of its own.
    if (request.url.ends_with("/Authenticate") && engine::Time::Real() < 7)
      throw engine::HttpException(engine::HttpError::Connection, "slow");
    return std::nullopt;
  });
  // The long frame must fall into the wait, so the test first runs until the bar stands at exactly
  // 97 and then makes one step of 0.2.
  ASSERT_TRUE(Loop::RunUntil([] { return Percent() == 97; }));
  Loop::Step(0.2);
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  EXPECT_FALSE(engine::Player::IsThere("ErrorPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Start, LetsTheDebugLinkInOnlyWhereTheBuildAllowsIt) {
  Game::Options options;
  options.launchAddress = "com.phrasewalk.game://debugTools?localtime=true";
  // A reference, so the assignment in the loop changes the device's own record, which must happen
  // before the start that reads it.
  bool& isDevelopment = engine::Device::Info().isDevelopment;
  for (const bool isAllowed : {false, true}) {
    isDevelopment = isAllowed;
    WholeGame::Start({1080, 1920}, options);
    EXPECT_EQ(Service<IDebugMode>().GetDebugModeArgument("localtime").has_value(), isAllowed);
  }
}

TEST_F(Start, SaysThatTheLobbyIsBrokenAndTriesAgain) {
  const std::string folder = DataFolder() + "/broken";
  // Has the same key as the real lobby template, Scenes/LobbyScene, so the added folder can put
  // the broken one in its place.
  engine::Files::Write(folder + "/templates/Scenes/LobbyScene.xml", "<Canvas><Oops/></Canvas>");
  engine::Assets::UnloadUnused();  // an earlier test may have loaded the right one
  engine::Assets::AddFolder(folder);
  WholeGame::Start();
  ASSERT_TRUE(Reach("ErrorPopupView"));
  // The folder goes while the error popup is still open, so that the new attempt set off by the
  // click finds the intact template.
  engine::Assets::RemoveFolder(folder);
  engine::Player::Click("ErrorPopupView/Window/closeButton");
  EXPECT_TRUE(ReachState(GameState::Lobby));
}

TEST_F(Start, FetchesItsLevelsOnceAndGoesOnWithoutTheContentHost) {
  int packs = 0;
  bool isSilent = false;
  const auto watch = [&](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
    const bool isContent = request.url.find("/configs/") != std::string::npos;
    // Counted before the exception below, so a request that fails counts too. A result of 0
    // therefore means that the game did not even ask for the pack.
    packs += request.url.find("GlobalJourneyLevels") != std::string::npos;
    if (isContent && isSilent) throw engine::HttpException(engine::HttpError::Connection, "silence");
    return std::nullopt;
  };
  // Resets the counter, starts the game again and returns how many packs were requested by the
  // time the lobby is reached.
  const auto countPacks = [&] {
    packs = 0;
    WholeGame::Start();
    SetNetwork(watch);
    EXPECT_TRUE(ReachState(GameState::Lobby, 120));
    return packs;
  };
  // The first start fetches the pack once, and the next must make do with what was kept. The third
  // does so while requests for content fail, and must still know levels beyond 90.
  EXPECT_EQ(countPacks(), 1);
  EXPECT_EQ(countPacks(), 0);
  EXPECT_EQ(Errors(), Lines());
  isSilent = true;
  EXPECT_EQ(countPacks(), 0);
  EXPECT_GT(Service<LevelLocalizationProvider>().GetMaxGlobalJourneyLevelNumber("en"), 90);
}

TEST_F(Start, SurvivesADamagedDataFolder) {
  WholeGame::Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  // Gives the game time to write its files, which are the material for the damage below.
  Loop::RunFor(2);
  // All of it is empty or garbage, or only the backend's key.
  const std::pair<const char*, const char*> damages[] = {{"", ""}, {"", "damaged \x01"}, {"key.pem", "damaged"}};
  for (const auto& [file, content] : damages) {
    // The game has to be stopped first, so that it does not hold or rewrite the files while they
    // are changed.
    End();
    int files = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(DataFolder())) {
      // Every path ends with an empty string, so the first two rows hit all regular files, while
      // the third hits only those ending in key.pem.
      if (!entry.is_regular_file() || !entry.path().string().ends_with(file)) continue;
      // Opening the stream truncates the file, so the empty content of the first row leaves it
      // with a length of zero.
      std::ofstream(entry.path()) << content;
      ++files;
    }
    // Without a file to damage, the row would pass without testing anything.
    EXPECT_GT(files, 0);
    WholeGame::Start();
    EXPECT_TRUE(ReachState(GameState::Lobby)) << file << content;
  }
}

TEST_F(Start, CanBeTriedAgainOnceTheDataFolderCanBeWritten) {
  const std::string taken = DataFolder() + "/taken";
  // A regular file now stands where a parent folder is needed, so the data folder below it cannot
  // be created until the file is deleted.
  engine::Files::Write(taken, "no folder");
  Game::Options options;
  options.dataFolder = taken + "/data";
  EXPECT_ANY_THROW(WholeGame::Start({1080, 1920}, options));
  engine::Files::DeleteTree(taken);
  WholeGame::Start({1080, 1920}, options);
  EXPECT_TRUE(ReachState(GameState::Lobby));
}

// The names of the calls to outside services, in their order.
std::vector<std::string> ServiceCalls() {
  std::vector<std::string> names;
  for (const std::string& call : engine::StandIn::Calls()) {
    const auto fields = nlohmann::json::parse(call);
    // The name is added only where the call has one: "Push.Start" stays as it is, while
    // "ProductAnalytics.SendEvent" with the name "loading screen shown" becomes one string with a
    // space between.
    names.push_back(fields["call"].get<std::string>() + (fields.contains("name") ? " " : "") +
                    fields.value("name", ""));
  }
  return names;
}

TEST_F(Start, ReportsANewPlayerToTheOutsideServices) {
  engine::StandIn::Reset();
  WholeGame::Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  const Lines calls = ServiceCalls();
  // The search goes on behind the last match, so the expected calls must come in this order,
  // though others may lie between them. A missing call leaves the position as it was, so the names
  // after it are still checked.
  auto from = calls.begin();
  for (const char* expected :
       {"ProductAnalytics.SendEvent loading screen shown", "Attribution.Start", "Attribution.SendEvent af_login",
        "ProductAnalytics.Start", "CrashReports.CheckDependencies", "Push.Start", "Push.AskPermission",
        "Haptics.SetEnabled", "ProductAnalytics.SetUserPropertyOnce install datetime",
        "ProductAnalytics.SetUserProperty lifetime", "ProductAnalytics.SetUserProperty is sound on",
        "ProductAnalytics.SetUserProperty is haptic on", "ProductAnalytics.SetUserProperty is music on",
        "ProductAnalytics.SendEvent app launch completed"}) {
    const auto found = std::find(from, calls.end(), expected);
    EXPECT_NE(found, calls.end()) << expected << " is missing or too early";
    if (found != calls.end()) from = found + 1;
  }
  // Stops just before the value, so that true or false can be appended to it.
  constexpr char kLaunch[] = R"("name":"app launch initiated","parameters":{"is first launch":)";
  EXPECT_EQ(Told(kLaunch + std::string("true")), 1);

  WholeGame::Start();  // the player comes back
  ASSERT_TRUE(ReachState(GameState::Lobby));
  // The record is not reset between the two starts, so these counts cover both: a single
  // AskPermission means that the returning player was not asked again.
  EXPECT_EQ(Told(kLaunch + std::string("false")), 1);
  EXPECT_EQ(Told("Push.AskPermission"), 1);
}

TEST_F(Start, LooksCalmOnEveryDevice) {
  for (const auto& [width, height] : {std::pair(1080, 1920), {1080, 2340}, {1536, 2048}}) {
    WholeGame::Start({static_cast<float>(width), static_cast<float>(height)});
    // Short enough to catch the loading screen before the lobby replaces it.
    Loop::RunFor(0.6);
    const std::string device = std::to_string(width) + "x" + std::to_string(height);
    engine::Player::Shoot("start-loading-" + device);
    EXPECT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
    engine::Player::Shoot("start-lobby-" + device);
    EXPECT_EQ(Errors(), Lines());
  }
}

}  // namespace
}  // namespace game
