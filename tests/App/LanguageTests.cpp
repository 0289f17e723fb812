#include "engine/data/Culture.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Culture;

class DeviceLanguage : public WholeGame {
 protected:
  ~DeviceLanguage() override { Culture::SetCurrent(Culture::Get("en-US")); }
};

TEST_F(DeviceLanguage, IsTheOneToPlayInAndStays) {
  Culture::SetCurrent(Culture::Get("en-GB"));
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Service<ILanguageService>().CurrentLanguage(), "en-gb");
  Loop::RunFor(2);
  engine::Player::Click("playButton");
  EXPECT_TRUE(ReachState(GameState::Gameplay));
  EXPECT_EQ(Errors(), Lines());

  Culture::SetCurrent(Culture::Get("de-DE"));
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Service<ILanguageService>().CurrentLanguage(), "en-gb");
}

}  // namespace
}  // namespace game
