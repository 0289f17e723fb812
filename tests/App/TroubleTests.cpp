#include "app/BackendRoute.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::HttpAnswer;
using engine::Player;

// Spoils the answers to some addresses for as long as it is told to.
struct Troubled final : engine::IHttpTransport {
  explicit Troubled(std::shared_ptr<IHttpTransport> way) : way(std::move(way)) {}
  engine::Task<HttpAnswer> Send(engine::HttpRequest request, engine::CancellationToken token) override {
    const bool isMeant = request.url.find(part) != std::string::npos;
    if (!isTroubled || !isMeant) {
      HttpAnswer answer = co_await way->Send(std::move(request), std::move(token));
      co_return answer;
    }
    co_await engine::NextFrame(token);
    if (!spoiled) throw engine::HttpException(engine::HttpError::Connection, "no way");
    co_return *spoiled;
  }

  const std::shared_ptr<IHttpTransport> way;
  bool isTroubled = true;
  std::string part;
  std::optional<HttpAnswer> spoiled;
};

class Trouble : public WholeGame {
 protected:
  // Starts the game with the trouble, which is over before the player's last try.
  void GetThrough(const std::string& part, std::optional<HttpAnswer> spoiled, const std::string& button) {
    Start();
    const std::string certificate = engine::Files::Read(TheGame().Backend()->CertificateFile()).value();
    const auto network =
        std::make_shared<Troubled>(std::make_shared<BackendRoute>(TheGame().Backend()->Host(), certificate));
    network->part = part;
    network->spoiled = std::move(spoiled);
    engine::Http::SetTransport(network);
    for (int tries = 0; tries < 2; ++tries) {
      ASSERT_TRUE(Reach(button)) << "after " << tries << " tries";
      engine::Loop::RunFor(0.5);
      Player::Shoot(std::string("trouble-") + testing::UnitTest::GetInstance()->current_test_info()->name());
      Player::Click(button);
      engine::Loop::RunFor(1.5);
    }
    network->isTroubled = false;
    EXPECT_TRUE(ReachState(GameState::Lobby));
    engine::Loop::RunFor(1);
    EXPECT_FALSE(Player::IsThere(button));
  }
};

TEST_F(Trouble, WithTheNetwork) { GetThrough("", std::nullopt, "retryButton"); }
TEST_F(Trouble, WithTheBackend) { GetThrough("/zephrane.", std::nullopt, "retryButton"); }
TEST_F(Trouble, WithWhatTheBackendSays) { GetThrough("/zephrane.", HttpAnswer{500}, "closeButton"); }
TEST_F(Trouble, WithTheConfiguration) { GetThrough("/configs/", HttpAnswer{200, {}, "nonsense"}, "retryButton"); }

}  // namespace
}  // namespace game
