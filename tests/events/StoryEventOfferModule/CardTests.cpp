#include "engine/widgets/Text.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "tests/App/WholeGame.h"
#include "tests/events/SmallFair.h"

namespace game {
namespace {

using engine::Player;

// The lobby of somebody far along the journey during a festival, with the festival's real pictures.
class FestivalInLobby : public WholeGame {
 protected:
  void StartFestival(engine::Vector2 screen) {
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      Service<ITutorialService>().CompleteTutorial(lesson);
    Service<IJourneyProgressModel>().SetTotalCompleteLevels(20);
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    PlaySmallFair(TheGame().Project(), {.name = "Halloween"}, 1);
    IHolidayStoryEventService& festival = Service<IHolidayStoryEventService>();
    ASSERT_EQ(festival.State().Value(), StoryEventState::EventInProgress);
    constexpr int64_t kFiveDays = 5 * 24 * 3600;
    festival.SetEndEventTime(TimestampHelper::ToUnixTimestamp(Service<ITimeProviderSwitcher>().UtcNow()) + kFiveDays);
    Service<ICurrencyManager>().TryAdd(CurrencyIds::Holiday, 12, "test", "test");
  }
};

TEST_F(FestivalInLobby, HasItsCardAndItsBasket) {
  StartFestival({1080, 1920});
  ASSERT_FALSE(HasFatalFailure());
  WinLevels(1);
  EnterLobbyAfterWin();
  Loop::RunFor(1);
  Player::Shoot("lobby-festival-1");
  Loop::RunFor(1.5);
  Player::Shoot("lobby-festival-2");
  Loop::RunFor(3);
  Player::Shoot("lobby-festival-3");
  EXPECT_EQ(Player::Find("itemsCountText").Get<engine::Text>()->GetText(), "15");
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
