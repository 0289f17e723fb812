/*
 * Plays duels through their popup, by taps on keys and buttons, and compares what the screen shows
 * with the models behind it. SitDown has to come first: it sets the screen and the language, makes
 * the phrase and both sides, and hands them to the popup, so the helpers that read these fields
 * follow the same duel as the screen. ReachTurnOf then waits until a side's time runs, and only
 * after that do the tests type or look. The last test opens the presenter directly, with a scene
 * service that merely notes the routes it is given.
 */
#include "content/Messages.h"
#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/scene/Canvas.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPresenter.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/Calls.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using engine::Player;
using enum PassiveBoosterType;

// The screen of a duel, at which both sides sit already.
class Match : public ShippedDuels {
 protected:
  void SitDown(const std::vector<PassiveBoosterType>& ofPlayer, const std::vector<PassiveBoosterType>& ofOpponent,
               engine::Vector2 screen = {1080, 1920}) {
    engine::Screen::SetSize(screen);
    IL12& l12 = project.Resolve<IL12>();
    l12.SetLocalizationProvider(*texts);
    l12.TrySetLocalization("en");
    DuelSetup duels(project);
    sides = duels.MakeSides(DifficultyType::Easy, duels.BoostersOf(ofPlayer), duels.BoostersOf(ofOpponent));
    phrase = duels.MakeAnyPhrase();
    // The options carry the same shared phrase and sides that the fixture keeps, so a tap on the
    // screen shows up in what the tests read.
    const MultiplayerGamePopupOptions options{phrase, sides, false};
    project.Resolve<INavigation>()
        .Navigate(NavigationRoutes::MultiplayerGameplayPopup, {{kMultiplayerGamePopupOptions, options}})
        .Forget();
  }

  // Taps the key of a letter.
  void Type(char16_t letter) {
    // Keys are found by the text they show, which is a capital, so the letter is raised by English
    // rules first. The first match is pressed, and a letter without a key fails the test.
    const std::u16string capital(1, engine::Culture::Get("en").ToUpper(letter));
    for (const auto& key : Player::Find("keyboardView").GetAllBelow<KeyboardLetterView>())
      if (key->Owner().GetAllBelow<engine::Text>().front()->GetText() == engine::ToUtf8(capital))
        return Player::Press(key->GetRect().WorldPosition());
    FAIL() << "no key " << engine::ToUtf8(capital);
  }
  // Asks the phrase which letter is selected now, so the key is the right one wherever the
  // selection has moved.
  void TypeRight() { Type(GetSelectedPhraseLetter(phrase->Level()->phrase).alphabetLetter->letter); }
  // Types whenever it is the player's turn.
  void Solve() {
    // Gives up after 900 waits of half a second, which is 450 seconds of the loop, so a duel that
    // hangs fails the check below instead of running on.
    for (int i = 0; i < 900 && !IsSolved(); ++i) {
      // The side's round may be on the screen while the popup that announces the turn still covers
      // it, so both are checked before a key is tapped.
      if (IsTurnOf("player") && !Player::IsThere("TurnChangePopupView")) TypeRight();
      Loop::RunFor(0.5);
    }
    ASSERT_TRUE(IsSolved());
  }
  bool IsSolved() const { return phrase->State() == MultiplayerGameSessionState::LevelCompleted; }
  static bool IsTurnOf(const std::string& side) { return Player::IsThere(side + "Panel/Round"); }
  // Ends when the side's time runs.
  static bool ReachTurnOf(const std::string& side) {
    // A full slider is taken for time that has not started and an empty one for time that is over,
    // so both ends are left out.
    const auto isRunning = [](const engine::Slider& time) { return time.Value() > 0 && time.Value() < time.Max(); };
    return Loop::RunUntil(
        [&] { return IsTurnOf(side) && isRunning(*Player::Find(side + "Panel/Round/timer").Get<engine::Slider>()); },
        60);
  }
  int Score(SessionType side) const { return sides[side]->ProfileModel()->LevelScore(); }
  static std::string ScoreShown(const std::string& side) {
    return Player::Find(side + "Score/Score/scoreText").Get<engine::Text>()->GetText();
  }
  static float Alpha(const std::string& path) { return Player::Find(path).Get<engine::CanvasGroup>()->Alpha(); }
  void SetFocus(bool hasFocus) { project.Resolve<IApplicationEventsProvider>().OnApplicationFocus.Raise(hasFocus); }

  const std::shared_ptr<LocalizationProvider> texts = project.Create<LocalizationProvider>();
  std::shared_ptr<ISynchronizedGameSession> phrase;
  Sides<std::shared_ptr<IMultiplayerSession>> sides;
};

TEST_F(Match, EachSideHasItsTurn) {
  SitDown({FirstTurn, DoubleHint}, {PlusPlayerTimeBig, MinusOpponentTimeSmall});
  Loop::RunFor(0.5);
  Player::Shoot("duel-turn");
  ASSERT_TRUE(ReachTurnOf("player"));
  Player::Shoot("duel");
  TypeRight();
  Loop::RunFor(0.3);
  Player::Shoot("duel-points");
  EXPECT_GT(Score(SessionType::Player), 0);
  EXPECT_EQ(ScoreShown("player"), std::to_string(Score(SessionType::Player)));

  ASSERT_TRUE(ReachTurnOf("opponent"));
  EXPECT_TRUE(Player::IsThere("inactiveOverlayPanel"));
  // Noted before the taps on the locks, so that the check further down can tell that neither of
  // them counted as a typed symbol.
  const int typed = sides.player->ProfileModel()->stats.symbolsEnter;
  Player::Click("keyboardView/inputLock");
  Player::Click("phraseView/inputLock");
  Loop::RunFor(0.5);
  Player::Shoot("duel-locked");
  EXPECT_EQ(Alpha("keyboardView/inputLock/Bubble"), 1);
  EXPECT_EQ(sides.player->ProfileModel()->stats.symbolsEnter, typed);
  // The opponent's pointer is up for a moment only: it is still there for the picture 0.3 seconds
  // after it is found, and must be gone 0.6 seconds later.
  ASSERT_TRUE(Loop::RunUntil([] { return Alpha("interactionPointerView") == 1; }, 30));
  Loop::RunFor(0.3);
  Player::Shoot("duel-opponent");
  Loop::RunFor(0.6);
  EXPECT_EQ(Alpha("interactionPointerView"), 0);
  EXPECT_EQ(lines.Errors(), std::vector<std::string>());
}

TEST_F(Match, ABoosterLeavesOnlyTheKeysThatThePhraseNeeds) {
  SitDown({FirstTurn, KeyboardRequiredLetters}, {});
  ASSERT_TRUE(ReachTurnOf("player"));
  std::string keys, needed;
  for (const auto& key : Player::Find("keyboardView").GetAllBelow<KeyboardLetterView>())
    if (key->Owner().GetAllBelow<engine::Button>().front()->Interactable())
      keys += key->Owner().GetAllBelow<engine::Text>().front()->GetText();
  // A letter is needed while at least one of its places in the phrase is hidden. A letter whose
  // places are all open is left out, just like one that the phrase does not have.
  for (const AlphabetLetterModel& letter : phrase->Level()->alphabetLetters)
    if (std::ranges::count(letter.phraseLetters, PhraseLetterState::Hidden, &PhraseLetterModel::state) > 0)
      needed += static_cast<char>(std::toupper(letter.letter));
  // The keyboard and the alphabet list their letters in different orders, so both strings are
  // sorted and only the sets of letters are compared.
  std::ranges::sort(keys);
  std::ranges::sort(needed);
  EXPECT_EQ(keys, needed);
}

TEST_F(Match, TheLastFourSecondsKnockOnce) {
  SitDown({FirstTurn}, {SecondTurn});
  ASSERT_TRUE(ReachTurnOf("player"));
  const auto isLow = [] { return Player::IsThere("lowTimeIndicator"); };
  ASSERT_TRUE(Loop::RunUntil(isLow, 27));
  // Counts over the whole test, so the same 1 after the turn has passed on means that no second
  // knock came in the remaining seconds.
  const auto knocks = [] { return engine::CountCalls(R"("preset":7)"); };
  EXPECT_EQ(knocks(), 1);
  Loop::RunFor(2);
  Player::Shoot("duel-low-time");
  EXPECT_TRUE(isLow());
  ASSERT_TRUE(ReachTurnOf("opponent"));
  EXPECT_FALSE(isLow());
  EXPECT_EQ(knocks(), 1);
}

TEST_F(Match, ABubbleExplainsBoostersUntilItIsRead) {
  SitDown({PlusPointVowelsBig, FreePlayersMistakes}, {MultiplyConsonants, KeyboardRequiredLetters});
  Loop::RunFor(2);
  const auto tap = [](const std::string& path) {
    // Every tap is followed by 0.4 seconds, in which the bubble has time to appear or go before
    // its alpha is read.
    Player::Click(path);
    Loop::RunFor(0.4);
  };
  const auto shows = [](const std::string& side) { return Alpha(side + "Boosters/Hint") > 0; };
  tap("playerBoosters/infoButton");
  EXPECT_TRUE(shows("player"));
  tap("opponentBoosters/infoButton");
  // One bubble at a time: opening the opponent's closes the player's.
  EXPECT_TRUE(shows("opponent") && !shows("player"));
  Player::Shoot("duel-boosters-bubble");
  tap("opponentBoosters/infoButton");
  EXPECT_FALSE(shows("opponent"));
  tap("playerBoosters/infoButton");
  // A press beside the bubble closes it just as a second tap on its button does.
  Player::Press({900, 300});
  Loop::RunFor(0.4);
  EXPECT_FALSE(shows("player"));
  tap("playerBoosters/infoButton");
  // Left alone, the bubble closes by itself. With the 0.4 seconds of the tap it is still there
  // after 2.4 seconds, and gone after 3.4.
  Loop::RunFor(2);
  EXPECT_TRUE(shows("player"));
  Loop::RunFor(1);
  EXPECT_FALSE(shows("player"));
}

TEST_F(Match, WhoStaysAwayHasStoppedIt) {
  SitDown({FirstTurn}, {});
  ASSERT_TRUE(ReachTurnOf("player"));
  SetFocus(false);
  // An absence of 20 seconds is forgiven, and the one of 40 seconds that follows ends the duel.
  // Both are counted on the return of the focus, so the popup is looked for after SetFocus(true).
  Loop::RunFor(20);
  SetFocus(true);
  EXPECT_FALSE(Player::IsThere("DuelEarlyTerminationPopupView"));
  SetFocus(false);
  Loop::RunFor(40);
  SetFocus(true);
  Loop::RunFor(1);
  Player::Shoot("duel-stopped");
  EXPECT_TRUE(Player::IsThere("DuelEarlyTerminationPopupView"));
  EXPECT_EQ(engine::CountCalls("force exit multiplayer"), 1);
  // A duel that has been stopped must stand still: after another minute the number of rounds is
  // the same, and the duel is not among the completed ones.
  const int rounds = phrase->Level()->amountOfRounds;
  Loop::RunFor(60);
  EXPECT_EQ(phrase->Level()->amountOfRounds, rounds);
  EXPECT_EQ(project.Resolve<IMultiplayerLevelProgressManager>().AmountOfCompletedDuels(), 0);
}

TEST_F(Match, ASolvedPhraseIsNeverStopped) {
  SitDown({FirstTurn}, {});
  Solve();
  SetFocus(false);
  // Moves the clock alone. The same 40 seconds that stop an open duel pass here without a step of
  // the loop, so the player returns at the very moment after the last letter.
  engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::seconds(40));
  SetFocus(true);
  Loop::RunFor(0.6);
  Player::Shoot("duel-solved");
  Loop::RunFor(4);
  EXPECT_FALSE(Player::IsThere("DuelEarlyTerminationPopupView"));
  EXPECT_EQ(engine::CountCalls("force exit multiplayer"), 0);
  // The end is reported once and the duel is counted once, though the focus was lost between the
  // last letter and the final screen.
  EXPECT_EQ(engine::CountCalls(R"("name":"level over")"), 1);
  EXPECT_EQ(project.Resolve<IMultiplayerLevelProgressManager>().AmountOfCompletedDuels(), 1);
}

TEST_F(Match, FitsShortAndLongPhones) {
  for (const float height : {1750.0f, 2340.0f}) {
    SitDown({MultiplyVowelsBig, DoubleHint}, {PlusPointAnyLetter, MinusOpponentTimeBig}, {1080, height});
    Loop::RunFor(3);
    Player::Shoot("duel-" + std::to_string(static_cast<int>(height)));
    // The popup is closed before the next pass, since SitDown opens a new one for the other
    // height.
    project.Resolve<INavigation>().TryToClose(NavigationRoutes::MultiplayerGameplayPopup);
    Loop::RunFor(1);
  }
  EXPECT_EQ(lines.Errors(), std::vector<std::string>());
}

// Changes no scene, and says which one was asked for.
struct ScenesAskedFor final : ISceneTransitionService {
  // The comma notes the route first and then gives back a task that is already done, so whoever
  // waits for the change of scenes goes on at once.
  Task<> Navigate(Route sceneRoute, RouteParameters) override { return routes.push_back(sceneRoute), CompletedTask(); }
  Task<> ReloadCurrentScene() override { return CompletedTask(); }
  std::vector<Route> routes;
};

TEST_F(DuelRoom, NobodySitsInAnEmptyRoom) {
  ScenesAskedFor scenes;
  const auto opens = [&] {
    // Each call makes a presenter of its own, so the refused opening leaves nothing behind for the
    // one that follows.
    const auto scene = duels.container.Create<GameplayMultiplayerPresenter>(duels.screens, scenes);
    return Keep(
        Attempt(scene->Open(NavigationRoutes::MultiplayerGameplayScene, {}, PopupLayer::Normal, duels.screens, {})));
  };
  project.Resolve<ITutorialManager>().CompleteTutorialAndGiveReward(TutorialType::BasicMultiplayerGameplay);
  // The screens refuse from the start, so the opening itself fails. The scene must report that and
  // ask for no route of its own.
  duels.screens.canOpen = false;
  EXPECT_FALSE(opens()) << "the change of scenes leads back by itself";
  EXPECT_TRUE(scenes.routes.empty());

  duels.screens.canOpen = true;
  EXPECT_TRUE(opens());
  // Now the refusal comes later: the scene is open, and the confirmed selection of boosters leads
  // to a screen that cannot open. Nobody waits for a result at this point, so the scene has to ask
  // for the lobby itself.
  duels.screens.canOpen = false;
  Service<IGameplayBoosterSelectionSessionService>().ConfirmBoosterSelection();
  Loop::RunFor(1);
  EXPECT_EQ(scenes.routes, std::vector<Route>{NavigationRoutes::LobbyScene});
}

}  // namespace
}  // namespace game
