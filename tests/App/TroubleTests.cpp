#include "engine/platform/StandIn.h"
#include "engine/templates/Assets.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::HttpAnswer;
using engine::Player;

class Trouble : public WholeGame {
 protected:
  // Starts the game while nothing, or something else, answers for some addresses. That is over before the player's last
  // try.
  void GetThrough(const std::string& part, const std::optional<HttpAnswer>& spoiled, const std::string& button) {
    Start();
    SetNetwork([&](const engine::HttpRequest& request) -> std::optional<HttpAnswer> {
      if (request.url.find(part) == std::string::npos) return std::nullopt;
      if (!spoiled) throw engine::HttpException(engine::HttpError::Connection, "no way");
      return spoiled;
    });
    for (int tries = 0; tries < 2; ++tries) {
      ASSERT_TRUE(Reach(button)) << "after " << tries << " tries";
      Loop::RunFor(0.5);
      Player::Shoot(std::string("trouble-") + testing::UnitTest::GetInstance()->current_test_info()->name());
      Player::Click(button);
      Loop::RunFor(1.5);
    }
    SetNetwork(nullptr);
    EXPECT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
    EXPECT_FALSE(Player::IsThere(button));
  }
};

TEST_F(Trouble, WithTheNetwork) { GetThrough("", std::nullopt, "retryButton"); }
TEST_F(Trouble, WithTheConsent) {
  engine::StandIn::Script("Consent.Initialize", {R"({"error": "no server"})", "{}"});
  Start();
  SetNetwork([](const engine::HttpRequest&) -> std::optional<HttpAnswer> {
    throw engine::HttpException(engine::HttpError::Connection, "no way");
  });
  ASSERT_TRUE(Reach("retryButton"));
  Loop::RunFor(0.5);
  SetNetwork(nullptr);
  Player::Click("retryButton");
  EXPECT_TRUE(ReachState(GameState::Lobby));
  EXPECT_TRUE(log.Has("[Usercentrics] initialize error: no server"));
  engine::StandIn::Reset();
}
TEST_F(Trouble, WithTheBackend) { GetThrough("/zephrane.", std::nullopt, "retryButton"); }
TEST_F(Trouble, WithWhatTheBackendSays) { GetThrough("/zephrane.", HttpAnswer{500}, "closeButton"); }
TEST_F(Trouble, WithTheConfiguration) { GetThrough("/configs/", HttpAnswer{200, {}, "nonsense"}, "retryButton"); }

TEST_F(Trouble, WithALevelThatDoesNotOpen) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  const std::string folder = DataFolder() + "/broken";
  engine::Files::Write(folder + "/templates/Popups/GameplayPopup.xml", "<Canvas><Oops/></Canvas>");
  engine::Assets::UnloadUnused();
  engine::Assets::AddFolder(folder);
  Player::Click("playButton");
  EXPECT_TRUE(ReachState(GameState::Loading));
  EXPECT_TRUE(ReachState(GameState::Lobby));
  engine::Assets::RemoveFolder(folder);
  EXPECT_TRUE(Reach("playButton", 1));
}

TEST_F(Trouble, IsNotWhenTheGameEnds) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  Player::Click("settingButton");
  Loop::RunFor(0.5);
  Player::Click("closeBtn");  // it fades
  Service<IInventoryProvider>().CurrentInventory()->RefreshUserBalanceAsync().Forget();
  End();
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
