#include "tests/App/WholeGame.h"

namespace game {
namespace {

TEST_F(WholeGame, ReachesTheLobby) {
  Start();
  engine::Loop::RunFor(1);
  engine::Player::Shoot("start-loading");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  engine::Loop::RunFor(1);
  engine::Player::Shoot("start-lobby");
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
