/*
 * Plays the whole game in its lobby during a festival: the offer of baskets, the album, the
 * proposal of another day and the ad before a level. StartFestival brings the player far enough,
 * starts the fair and adds 12 finds; OpenAlbum builds on it and clicks its way to the album. The
 * tests then press buttons by name, let the loop run while the screen moves, and read the labels
 * and the calls that were told.
 */
#include "engine/widgets/Text.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"
#include "tests/App/Play.h"
#include "tests/events/SmallFair.h"

namespace game {
namespace {

using engine::Player;

// The lobby of somebody far along the journey during a festival, with the festival's real pictures.
class FestivalInLobby : public Play {
 protected:
  void StartFestival(engine::Vector2 screen) {
    // This first start only serves to complete the lessons and the levels of the journey; the
    // second one enters the lobby with that progress.
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      Service<ITutorialService>().CompleteTutorial(lesson);
    Service<IJourneyProgressModel>().SetTotalCompleteLevels(20);
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    PlaySmallFair(TheGame().Project(), {.name = "Halloween"}, 1);
    ASSERT_EQ(Service<IHolidayStoryEventService>().State().Value(), StoryEventState::EventInProgress);
    EndIn(5 * 24 * 3600);
    Service<ICurrencyManager>().TryAdd(CurrencyIds::Holiday, 12, "test", "test");
  }
  void OpenAlbum() {
    StartFestival({1080, 1920});
    Loop::RunFor(2);
    WelcomeWhoWasWon();
    ASSERT_TRUE(Reach("HolidayEventOfferView", 5));
    Loop::RunFor(1);
    // The offer has come by itself, so it is closed before the album is opened from the lobby.
    Player::Click("HolidayEventOfferView/Window/closeButton");
    Loop::RunFor(1);
    Player::Click("HolidayStoryEventWidgetView/openButton");
    ASSERT_TRUE(Reach("StoryEventPopupView"));
    Loop::RunFor(3);
  }
  void EndIn(int64_t seconds) {
    // Counts from the game's own time; a negative number of seconds puts the end into the past.
    const int64_t now = TimestampHelper::ToUnixTimestamp(Service<ITimeProviderSwitcher>().UtcNow());
    Service<IHolidayStoryEventService>().SetEndEventTime(now + seconds);
  }
  // What the card says.
  static std::string TextOf(const char* name) { return Player::Find(name).Get<engine::Text>()->GetText(); }
  static std::string Finds() { return TextOf("itemsCountText"); }
  // How many pictures thank for a basket.
  static int GoodsShown() {
    return std::ssize(Player::Find("StorePurchaseMultipleStatusPopupView").GetAllBelow<BaseRewardView>());
  }
};

TEST_F(FestivalInLobby, HasItsCardAndSellsBaskets) {
  StartFestival({1080, 1920});
  // An ASSERT inside StartFestival only leaves that function, so the test has to stop here itself.
  ASSERT_FALSE(HasFatalFailure());
  causedErrors = {"The event WhoseParcel can't be played"};  // only the festival's chapters are served
  WinLevels(1);
  EnterLobbyAfterWin();
  Loop::RunFor(1);
  Player::Shoot("lobby-festival-1");
  Loop::RunFor(1.5);
  Player::Shoot("lobby-festival-2");
  Loop::RunFor(3);
  // These are the 12 from StartFestival and 3 from the won level. The basket adds 30, which makes
  // the 45 below.
  EXPECT_EQ(Finds(), "15");
  Player::Shoot("festival-basket");
  Player::Click("HolidayEventOfferView/Window/buyButton");
  Loop::RunFor(1.5);
  EXPECT_EQ(GoodsShown(), 2);
  Player::Shoot("festival-basket-bought");
  Loop::RunFor(4);
  EXPECT_EQ(Finds(), "45");
  WinLevels(1);
  EnterLobbyAfterWin();
  Loop::RunFor(6);
  EXPECT_FALSE(Player::IsThere("HolidayEventOfferView")) << "it comes by itself once a day";

  // The last basket, twelve hours before the end.
  EndIn(12 * 3600);
  Loop::RunFor(2);
  // The offer does not open by itself a second time that day, so the way to it is its widget.
  Player::Click("HolidayEventOfferWidgetView/button");
  Loop::RunFor(1);
  Player::Shoot("festival-last-basket");
  Player::Click("HolidayEventOfferView/Window/buyButton");
  Loop::RunFor(1.5);
  EXPECT_EQ(GoodsShown(), 2) << "finds without end, and lamps";
  Player::Shoot("festival-last-basket-bought");
  Loop::RunFor(3.5);
  Player::Shoot("festival-unlimited");
  EXPECT_EQ(Finds(), "MAX");
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(FestivalInLobby, WhoPlaysOnWhenItsTimeIsUpHasAnotherDayForAWholeAd) {
  // Nine equal answers, so that an ad shown here ends without a reward even if more than one is
  // asked for.
  engine::StandIn::Script("AdMediation.rewarded", std::vector<std::string>(9, R"({"isRewarded": false})"));
  OpenAlbum();
  EndIn(-1);
  Loop::RunFor(3);
  Player::Click("Window/actionButton");
  ASSERT_TRUE(Reach("StoryEventTimeIsUpProposalPopupView", 10));
  Loop::RunFor(1);
  Player::Click("StoryEventTimeIsUpProposalPopupView/Window/continueButton");
  Loop::RunFor(10);
  EXPECT_EQ(Told(R"("call":"AdMediation.Show")"), 1);
  // After the unrewarded ad this popup is open. It has to close, and the proposal has to be there
  // still, so the player can try again.
  ASSERT_TRUE(Service<INavigation>().TryToClose(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter));
  Loop::RunFor(1);
  EXPECT_TRUE(Player::IsThere("StoryEventTimeIsUpProposalPopupView")) << "it was not watched to its end";
}

TEST_F(FestivalInLobby, AnAdComesBeforeItsLevels) {
  // Has to be set before OpenAlbum, because that starts the game.
  hasAds = true;
  OpenAlbum();
  Loop::RunFor(30);
  Player::Click("Window/actionButton");
  ASSERT_TRUE(Reach("NoAdsPurchaseProposalPopupView", 5)) << "the way out comes first";
  EXPECT_EQ(Finds(), "12") << "nothing is paid yet";
  Loop::RunFor(1);
  Player::Click("NoAdsPurchaseProposalPopupView/Window/continueButton");
  Loop::RunFor(1);
  // Declining the purchase leads on to the ad, and it is asked for once.
  EXPECT_EQ(Told(R"("call":"AdMediation.Show","format":1)"), 1);
}

}  // namespace
}  // namespace game
