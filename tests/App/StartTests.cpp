#include "tests/App/WholeGame.h"

namespace game {
namespace {

TEST_F(WholeGame, Looks) {
  for (const int height : {1920, 2340}) {
    Start({1080, static_cast<float>(height)});
    engine::Loop::RunFor(0.6);
    engine::Player::Shoot("start-loading-1080x" + std::to_string(height));
  }
}

TEST_F(WholeGame, ReachesTheLobby) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  engine::Loop::RunFor(1);
  engine::Player::Shoot("start-lobby");
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
