/*
 * Opens the popups of a tournament and its card in the lobby, and reads back what stands on them.
 * TournamentScreens sets the tournament up; its OpenBoard puts the player's new place into the
 * model and hands the climb to the popup as parameters. RowsAround and SecondsUntilClosed then
 * tell which rows are in sight and how long the board stays. TournamentCard adds the card, which
 * has to follow the state of the model and settings that arrive late.
 */
#include "engine/templates/Template.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/Tournament/Infrastructure/ITournamentWidgetPresenter.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenterFactory.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"
#include "tests/Texts.h"
#include "tests/events/Tournament/TournamentBed.h"

namespace game {
namespace {

using engine::Player;

// The popups of a tournament of 50.
class TournamentScreens : public GameWithTexts {
 protected:
  TournamentScreens() { PlayTournament(project, 4); }

  void Open(const Route& route, RouteParameters parameters) {
    navigation.Navigate(route, std::move(parameters)).Forget();
  }
  // Shows the climb from one place to another, as after a won level.
  void OpenBoard(int from, int to) {
    // The model already holds the place after the climb; where it began is known only from the
    // parameters.
    model.Initialize(EventState::Active, FiftyPlayers(to));
    Open(NavigationRoutes::TournamentMainPopup, Climb(from, to));
  }
  bool IsBoardOpen() { return navigation.IsOpen(NavigationRoutes::TournamentMainPopup); }
  // How long the board stays by itself, in seconds.
  double SecondsUntilClosed() {
    const double start = engine::Time::Real();
    // A board that stays for more than 20 seconds fails the test here, so a caller that only waits
    // for the end can ignore the result.
    EXPECT_TRUE(Loop::RunUntil([this] { return !IsBoardOpen(); }, 20));
    return engine::Time::Real() - start;
  }

  // Three rows as they follow each other on the screen, with their numbers: "4 No 4, 5 Mara, 6 No 6".
  static std::string RowsAround(const std::string& name) {
    // The key is the negative height, so the topmost row comes first.
    std::map<float, std::string> rows;
    const engine::Rect& viewport = Player::Find("scrollRect/Viewport").GetRect();
    for (const auto& text : Player::Find("tournamentScrollPopupView").GetAllBelow<engine::Text>()) {
      if (text->Owner().Name() != "nameText" || !text->IsActive()) continue;
      const bool scrolls = bool(text->Owner().GetUpwards<engine::ScrollView>());
      // A row inside the scroll view counts only while its position lies in the viewport; a row
      // outside it, which does not scroll, counts wherever it is.
      if (scrolls && !viewport.Contains(text->GetRect().WorldPosition())) continue;
      const std::string place = text->Owner().Parent()->Find("placeText")->Get<engine::Text>()->GetText();
      rows[-text->GetRect().WorldPosition().y] = place + " " + text->GetText();
    }
    const auto row = std::ranges::find_if(rows, [&](const auto& entry) { return entry.second.ends_with(name); });
    // A name that is missing or has no row above it gives an empty text, so this cannot describe
    // the first place. "the end" means that no further row is in sight below.
    if (row == rows.begin() || row == rows.end()) return "";
    const std::string next = std::next(row) == rows.end() ? "the end" : std::next(row)->second;
    return std::prev(row)->second + ", " + row->second + ", " + next;
  }

  INavigation& navigation = project.Resolve<INavigation>();
  ITournamentSessionModel& model = project.Resolve<ITournamentSessionModel>();
};

// The places before and after a climb, with the rows expected half a second after the board opens
// and again at three seconds.
struct ClimbCase {
  int from, to;
  const char* before;
  const char* after;
};
class Climbs : public TournamentScreens, public testing::WithParamInterface<ClimbCase> {};

TEST_P(Climbs, EndInTheRightOrderWithTheOwnRowInSight) {
  const ClimbCase& climb = GetParam();
  OpenBoard(climb.from, climb.to);
  Loop::RunFor(0.5);
  EXPECT_EQ(RowsAround("Mara"), climb.before);
  Loop::RunFor(2.5);
  EXPECT_EQ(RowsAround("Mara"), climb.after);
  const engine::Rect& own = Player::Find("currentPlayerView").GetRect();
  // The lower edge of the own row has to lie above the upper edge of the button.
  EXPECT_GT(own.WorldCorners()[0].y, Player::Find("tapToContinueButton/Image").GetRect().WorldCorners()[1].y);
  Player::Shoot("tournament-climb-" + std::to_string(climb.from) + "-" + std::to_string(climb.to));
  EXPECT_LT(SecondsUntilClosed(), 2);
}

// The others are named after their places at the end of the climb. From 10 to 5, No 10 therefore
// still stands at 9 until Mara has passed.
INSTANTIATE_TEST_SUITE_P(Tournament, Climbs,
                         testing::Values(ClimbCase{10, 5, "9 No 10, 10 Mara, 11 No 11", "4 No 4, 5 Mara, 6 No 6"},
                                         ClimbCase{5, 2, "4 No 5, 5 Mara, 6 No 6", "1 No 1, 2 Mara, 3 No 3"},
                                         ClimbCase{3, 2, "3 No 3, 3 Mara, 4 No 4", "1 No 1, 2 Mara, 3 No 3"},
                                         ClimbCase{30, 10, "29 No 30, 30 Mara, 31 No 31", "9 No 9, 10 Mara, 11 No 11"},
                                         ClimbCase{50, 49, "49 No 50, 50 Mara, the end", "48 No 48, 49 Mara, the end"}),
                         [](const auto& info) {
                           // GoogleTest wants names that differ and have no spaces or signs such
                           // as a dash, hence "10to5".
                           return std::to_string(info.param.from) + "to" + std::to_string(info.param.to);
                         });

TEST_F(TournamentScreens, TwoTapsEndTheClimbEarly) {
  OpenBoard(30, 2);
  Loop::RunFor(0.7);
  const auto tap = [] { Player::Press({540, 1000}); };
  tap();
  // The first tap takes the climb to its end and the second closes the board. The second half of
  // the test sets the two apart by waiting between them.
  tap();
  EXPECT_LT(SecondsUntilClosed(), 1.2);

  OpenBoard(30, 2);
  Loop::RunFor(0.7);
  tap();
  Loop::RunFor(1.5);
  EXPECT_EQ(RowsAround("Mara"), "1 No 1, 2 Mara, 3 No 3");
  tap();
  EXPECT_LT(SecondsUntilClosed(), 0.3);
}

TEST_F(TournamentScreens, ASecondBoardUsesTheRowsOfTheFirst) {
  const auto rows = [] { return engine::Scenes::Lasting().Find("[TournamentPool]")->ChildCount(); };
  OpenBoard(30, 10);
  SecondsUntilClosed();
  // That is 50 less three leaders and the player. A second board that made rows of its own would
  // leave more than 46 here.
  EXPECT_EQ(rows(), 46);  // all but the leaders and the player
  OpenBoard(5, 2);
  SecondsUntilClosed();
  EXPECT_EQ(rows(), 46);
}

TEST_F(TournamentScreens, TheOwnRowStaysAboveTheButton) {
  OpenBoard(30, 30);
  Loop::RunFor(0.5);
  // Moves the list away from place 30, and the own row has to stop at the button instead of going
  // behind it.
  Player::Find("scrollRect").Get<engine::ScrollView>()->SetPosition({0, 1});
  Loop::RunFor(0.1);
  EXPECT_GE(Player::Find("currentPlayerView").GetRect().WorldCorners()[0].y,
            Player::Find("tapToContinueButton/Image").GetRect().WorldCorners()[1].y);
}

TEST_F(TournamentScreens, ABoardThatGoesBeforeItsClimbIsOverHarmsNobody) {
  OpenBoard(30, 2);
  Loop::RunFor(0.7);
  EXPECT_TRUE(navigation.TryToClose(NavigationRoutes::TournamentMainPopup));
  // Gives whatever is left of the climb time to come due, so that an error from it would be among
  // the lines.
  Loop::RunFor(1);
  EXPECT_EQ(lines.Errors(), std::vector<std::string>());
}

struct CardCase {
  EventState state;
  const char* text;
};

// The lobby's card of the tournament.
class TournamentCard : public TournamentScreens {
 protected:
  TournamentCard() {
    project.Resolve<IUserProfile>().Change<TournamentData>([](auto& data) { data.playedTournaments = 1; });
  }
  void ShowCard() {
    const auto screen = engine::Instantiate(project, engine::Assets::Load<SceneObject>("PopupsCanvas"));
    // Made by the factory for the lobby's placement; the cast gives null if that makes another
    // kind of presenter.
    card = std::dynamic_pointer_cast<ITournamentWidgetPresenter>(
        project.Resolve<IOfferPresenterFactory>().CreateOfferPresenter(OfferNames::TournamentOffer,
                                                                       OfferPlacements::LobbyV1, screen));
  }
  // All but the place on the cup.
  std::string Text() const {
    std::string text;
    for (const auto& label : card->ViewTransform()->GetAllBelow<engine::Text>())
      if (label->IsActive() && label->Owner().Name() != "rankingPlaceText")
        text += (text.empty() ? "" : ", ") + label->GetText();
    return text;
  }
  // Uses the card without a check, so each test with this fixture has to call ShowCard.
  ~TournamentCard() override { card->Dispose(); }

  std::shared_ptr<ITournamentWidgetPresenter> card;
};

TEST_F(TournamentCard, AWelcomeThatComesLateShowsWhatRuns) {
  ShowCard();
  Loop::RunFor(0.5);
  EXPECT_EQ(Text(), "From level 11");
  // Until now the card has shown the text of a locked tournament although one runs already. The
  // time reads as days, hours, minutes and seconds, so 01:06:00:00 is 30 hours.
  card->UnlockOfferAsync({}).Forget();
  Loop::RunFor(1);
  EXPECT_EQ(Text(), "Market Cup, 01:06:00:00");
}

TEST_F(TournamentCard, SaysWhatIsToBeKnown) {
  // With the welcome already behind the player, the card shows the state of the model without
  // UnlockOfferAsync.
  project.Resolve<ITutorialService>().CompleteTutorial(TutorialType::WelcomeToTournament);
  auto& settings = project.Resolve<ITournamentSettingsProvider>();
  settings.Initialize({}, {}, 0);  // the backend has not answered yet
  ShowCard();
  // Comes after ShowCard, so a card that was made with empty settings has to take up level 11 by
  // itself.
  settings.Initialize(ThreeTiers(), {}, 11);
  const CardCase cases[] = {{EventState::Locked, "From level 11"},
                            {EventState::Waiting, "Solve a level to join"},
                            {EventState::Active, "Market Cup, 01:04:00:00"},
                            {EventState::None, ""},
                            {EventState::WaitingToEnd, "Market Cup, Results"}};
  for (const CardCase& state : cases) {
    // Set before the state, so that the time is right when the card hears of the change. 28 hours
    // read as 01:04:00:00.
    model.SetDuration(state.state == EventState::WaitingToEnd ? TimeSpan(0) : TimeSpan(std::chrono::hours(28)));
    model.SetState(state.state);
    Loop::RunFor(0.5);
    EXPECT_EQ(Text(), state.text);
    Player::Shoot("tournament-card-" + std::to_string(static_cast<int>(state.state)));
  }
}

TEST_F(TournamentScreens, ABoardThatCannotBeShownGoes) {
  RouteParameters parameters = Climb(5, 2);
  // The snapshot in the parameters is shared and const, so a copy is damaged and then put in its
  // place.
  auto damaged = std::make_shared<LeaderboardSnapshot>(*parameters.Get(kTournamentLeaderboardSnapshotParameter));
  for (LeaderboardPlayer& player : damaged->leaderboard) player.score.place += 100;  // nobody to climb past
  damaged->me.score.place = 2;
  parameters.Set(kTournamentLeaderboardSnapshotParameter, std::shared_ptr<const LeaderboardSnapshot>(damaged));
  Open(NavigationRoutes::TournamentMainPopup, parameters);
  Loop::RunFor(0.1);
  // The check is inside: the board has to close by itself within 20 seconds.
  SecondsUntilClosed();
}

TEST_F(TournamentScreens, AFirstTapOpensTheBoxAndTheNextOneTakesWhatIsInIt) {
  const TournamentEndPopupData data{
      {{"booster/openLetter", 6, 0, ""}, {"laurel2", 1, 0, ""}}, "sailor", 2, 104, "Market Cup", "Mara"};
  Open(NavigationRoutes::TournamentEndPopup, {{kTournamentEndPopupDataParameter, data}});
  Loop::RunFor(1);
  const auto tap = [] { Player::Press({540, 1700}); };
  tap();
  tap();  // too early
  Loop::RunFor(1);
  Player::Shoot("tournament-end-open");
  std::string texts;
  // Inactive labels are left out, so the text holds only what is switched on once the box is open.
  for (const auto& text : Player::Find("TournamentEndPopupView").GetAllBelow<engine::Text>())
    if (text->IsActive()) texts += text->GetText() + "|";
  EXPECT_EQ(texts, "Market Cup|2|Mara|104|6|1|Continue|");
  EXPECT_TRUE(navigation.IsOpen(NavigationRoutes::TournamentEndPopup));
  tap();
  Loop::RunFor(1);
  EXPECT_FALSE(navigation.IsOpen(NavigationRoutes::TournamentEndPopup));

  Open(NavigationRoutes::TournamentEndPopup,
       {{kTournamentEndPopupDataParameter, TournamentEndPopupData{{}, "walker", 22, 9, "Market Cup", "Mara"}}});
  Loop::RunFor(1);
  Player::Shoot("tournament-end-without-prize");
  // Without a prize there is no box to open, so the first tap already closes the popup.
  tap();
  Loop::RunFor(1);
  EXPECT_FALSE(navigation.IsOpen(NavigationRoutes::TournamentEndPopup));
}

}  // namespace
}  // namespace game
