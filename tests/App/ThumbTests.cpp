#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Player;

// The lobby for a thumb that is quicker than what opens there.
class Thumb : public Play {
 protected:
  ~Thumb() override { engine::Clock::Set(std::nullopt); }

  // After so many won levels, when nobody has anything to tell any more.
  void EnterCalmLobby(int levelsWon, engine::Vector2 screen = {1080, 1920}) {
    StartInLobby(screen);
    engine::Clock::Set(engine::Clock::UtcNow());
    WinLevels(levelsWon - Service<ILevelProgressManager>().CompletedLevels());
    EnterLobbyAfterWin();
    Loop::RunFor(3);
    WelcomeWhoWasWon();
  }
};

TEST_F(Thumb, ThatTapsOnBuysNothing) {
  const struct {
    const char* button;
    engine::Vector2 screen;
    bool hasAds;
  } places[] = {{"storeButtonView", {1080, 2160}, false},
                {"storeButtonView", {1080, 2400}, false},
                {"playButton", {1080, 1920}, true}};  // a card comes before the first ad
  for (const auto& place : places) {
    SCOPED_TRACE(testing::Message() << place.button << " at " << place.screen.y);
    hasAds = place.hasAds;
    EnterCalmLobby(7, place.screen);
    Loop::RunFor(30);  // until then there are no ads
    const int before = Told("Purchases.Buy");
    const engine::Rect& button = Player::Find(place.button).GetRect();
    const engine::Vector2 thumb = button.ToWorld(button.Bounds().Center());
    for (const double pause : {0.25, 0.25, 1.0}) {
      Player::Press(thumb);
      Loop::RunFor(pause);
    }
    EXPECT_EQ(Told("Purchases.Buy"), before);
    Player::Press(thumb);
    Loop::RunFor(0.5);
    EXPECT_EQ(Told("Purchases.Buy"), before + 1) << "who has seen the price can pay it";
  }
}

}  // namespace
}  // namespace game
