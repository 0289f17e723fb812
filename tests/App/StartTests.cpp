#include "engine/widgets/Text.h"
#include "game/NavigationModule/Infrastructure/INavigation.h"
#include "game/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

class Start : public WholeGame {
 protected:
  // What the loading screen shows, or -1 when it is gone.
  static int Percent() {
    try {
      return std::stoi(engine::Player::Find("progressText").Get<engine::Text>()->GetText());
    } catch (const std::invalid_argument&) {
      return -1;
    }
  }
};

TEST_F(Start, FillsTheBarAndOpensTheLobbyOnce) {
  WholeGame::Start();
  int lobbies = 0;
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
      [&](const Route& route) { lobbies += route == NavigationRoutes::LobbyScene; });
  int last = 0;
  for (int percent = 0; percent >= 0; engine::Loop::Step(), percent = Percent()) {
    EXPECT_GE(percent, last);
    last = percent;
    ASSERT_LT(engine::Time::Real(), 60);
  }
  EXPECT_EQ(last, 100);
  engine::Loop::RunFor(1);
  EXPECT_EQ(lobbies, 1);
  EXPECT_EQ(Service<IGlobalStateManager>().CurrentState(), GameState::Lobby);
  EXPECT_EQ(Errors(), Lines());
  engine::Player::Shoot("start-lobby");
}

TEST_F(Start, LooksCalmOnEveryPhone) {
  for (const int height : {1920, 2340}) {
    WholeGame::Start({1080, static_cast<float>(height)});
    engine::Loop::RunFor(0.6);
    engine::Player::Shoot("start-loading-1080x" + std::to_string(height));
    EXPECT_EQ(Errors(), Lines());
  }
}

}  // namespace
}  // namespace game
