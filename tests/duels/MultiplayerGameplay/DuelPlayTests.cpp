#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/widgets/Text.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;

// Plays whole duels, from the lobby to the lobby.
class DuelPlay : public WholeGame {
 protected:
  void StartInLobby() {
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }
  void ChooseBoosters() {
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::MultiplayerGameplayScene).Forget();
    ASSERT_TRUE(Reach("BoostersSelectionPopupView"));
    Loop::RunFor(6);
  }
  void EnterDuel() {
    ChooseBoosters();
    Player::Click("activateBoosterButton");
    Loop::RunFor(1);
    Player::Click("startGameButton");
    ASSERT_TRUE(Reach("GameplayMultiplayerPopupView"));
    Loop::RunFor(3);
  }
  void BackToLobby() {
    ASSERT_TRUE(Reach("backToLobbyBtn"));
    Loop::RunFor(5);
    xpShown = Player::Find("playerPanel/Platform/Xp/HorizontalGroup/totalScore").Get<engine::Text>()->GetText();
    Player::Shoot("duel-play-result");
    Player::Click("backToLobbyBtn");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(3);
  }
  // The phrase as a player reads it who knows it by heart.
  std::shared_ptr<MultiplayerLevelModel> Solution() {
    return Service<IMultiplayerLevelService>().CreateLevel(ToldBy("level start", "level id gameplay").back(), "en");
  }
  // The values of a parameter in all events of this name, in their order.
  static Lines ToldBy(const std::string& event, const std::string& parameter) {
    Lines values;
    for (const std::string& call : engine::StandIn::Calls()) {
      if (call.find("\"name\":\"" + event + '"') == call.npos) continue;
      const std::string before = '"' + parameter + "\":\"";
      const size_t start = call.find(before) + before.size();
      values.push_back(call.substr(start, call.find('"', start) - start));
    }
    return values;
  }
  static int SelectedCell() {
    const auto cells = Player::Find("phraseView").GetAllBelow<LetterPhraseBlockView>();
    const auto isSelected = [](const auto& cell) { return cell->Owner().Find("Selection")->ActiveSelf(); };
    return static_cast<int>(std::ranges::find_if(cells, isSelected) - cells.begin());
  }
  static void Type(char16_t letter) {
    const std::u16string capital(1, engine::Culture::Get("en").ToUpper(letter));
    for (const auto& key : Player::Find("keyboardView").GetAllBelow<KeyboardLetterView>())
      if (key->Owner().GetAllBelow<engine::Text>().front()->GetText() == engine::ToUtf8(capital))
        return Player::Press(key->GetRect().WorldPosition());
  }
  static void TypeRight(const MultiplayerLevelModel& solution) {
    const size_t selected = SelectedCell();
    if (selected < solution.phrase.letters.size()) Type(solution.phrase.letters[selected].alphabetLetter->letter);
  }
  static bool IsPlayersTurn() {
    return Player::IsThere("playerPanel/Round") && !Player::IsThere("TurnChangePopupView");
  }
  // Plays until the phrase is solved.
  void Solve() {
    const auto solution = Solution();
    for (int i = 0; i < 1000 && Told(R"("name":"level over")") == 0; ++i) {
      if (IsPlayersTurn()) TypeRight(*solution);
      Loop::RunFor(0.8);
    }
    EXPECT_EQ(Told(R"("name":"level over")"), 1);
  }
  // Longer than a duel waits.
  static void StayAway() {
    Player::SetFocus(false);
    engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::seconds(40));
    Player::SetFocus(true);
    Loop::RunFor(1);
  }
  // Until an ad is due.
  void WaitForAds() {
    hasAds = true;
    StartInLobby();
    Loop::RunFor(400);
  }
  static int Ads() { return Told(R"("call":"AdMediation.Show")"); }
  void Cheat(const char* name) { Service<IDebugCheatNotifier>().OnPropertyChanged.Raise(name); }
  void GiveXp() { Service<ICurrencyManager>().TryAdd(CurrencyIds::Xp, 50, "test", "test"); }
  int Xp() {
    Service<ICurrencyManager>().ApplyPendingTransactionById(CurrencyIds::Xp);
    return Service<ICurrencyManager>().GetAmountById(CurrencyIds::Xp);
  }

  std::string xpShown;  // by the last result
};

TEST_F(DuelPlay, IsWonLostAndDrawn) {
  WaitForAds();
  int xp = 0;
  EnterDuel();
  Solve();
  BackToLobby();
  EXPECT_EQ(Ads(), 1);
  const struct {
    const char *cheat, *reason;
    int change;
  } results[] = {
      {"WinLevelCheat", "win", 30}, {"LoseLevelCheat", "lose multiplayer", -20}, {"DrawLevelCheat", "draw", 5}};
  xp = Xp();
  for (const auto& result : results) {
    EnterDuel();
    const int before = Told(std::string(R"("reason":")") + result.reason + '"');
    Cheat(result.cheat);
    BackToLobby();
    EXPECT_EQ(Told(std::string(R"("reason":")") + result.reason + '"'), before + 1);
    EXPECT_GT(Told("\"XP change after level\":" + std::to_string(result.change) + ','), 0);
    EXPECT_EQ(Xp(), xp = std::max(0, xp + result.change));
    EXPECT_EQ(xpShown, std::to_string(xp));
  }
  EXPECT_EQ(Errors(), Lines());
}

class FirstDuel : public DuelPlay {
 protected:
  void StartAfterSevenLevels() {
    knownLessons = engine::ValuesOf<TutorialType>();
    std::erase_if(knownLessons, [](TutorialType type) {
      return type >= TutorialType::MultiplayerTapButton && type <= TutorialType::MultiplayerGameplayResultType;
    });
    StartInLobby();
    WinLevels(7);
    EnterLobbyAfterWin();
  }
  // Does what is asked for; false when the lesson is silent.
  static bool Follow() {
    constexpr const char* kPlacesToTap[] = {
        "ProfileRewardStatusPopupView/Window/closeButton", "MultiplayerWelcomePopupView/Window/closeButton",
        "InteractableTutorialItemView/button", "InfoTextTutorialItem/button", "DuelPlayLevelButton/button"};
    Loop::RunFor(0.8);
    const auto place = std::ranges::find_if(kPlacesToTap, [](const char* path) { return Player::IsThere(path); });
    if (place == std::end(kPlacesToTap)) return false;
    Player::Shoot("duel-lesson-" + std::to_string(Told("tutorial step")));
    Player::Click(*place);
    return true;
  }
  static bool CanPlay() { return Player::IsThere("GameplayMultiplayerPopupView") && IsPlayersTurn(); }
};

// It begins anew once, as the game is killed.
TEST_F(FirstDuel, IsALesson) {
  hasAds = true;
  StartAfterSevenLevels();
  const int lamps = Lamps();
  std::shared_ptr<MultiplayerLevelModel> solution;
  bool wasKilled = false;
  for (int i = 0; i < 600 && !Player::IsThere("backToLobbyBtn"); ++i) {
    if (Follow() || !CanPlay()) continue;
    if (!std::exchange(wasKilled, true)) {
      StartInLobby();
      continue;
    }
    if (!solution) {
      solution = Solution();
      EXPECT_FALSE(Player::IsThere("boostersPanelContainer"));
      StayAway();  // the lesson waits
    }
    TypeRight(*solution);
  }
  BackToLobby();
  EXPECT_EQ(Lamps(), lamps + 1 + 3) << "from the welcome and from the lesson";
  EXPECT_EQ(Xp(), 100 + 30) << "from the same";
  std::string steps;
  for (const std::string& step : ToldBy("tutorial step", "step id")) steps += step.substr(0, step.find('_')) + ' ';
  EXPECT_EQ(steps,
            "101 102 103 105 106 107 108 109 110 111 112 113 114 115 "
            "111 112 113 114 115 116a 116b 116c 116d 116e 117 118 ");
  EXPECT_EQ(Ads(), 0);
  EXPECT_GT(Told("multiplayer_tutorial_completed"), 0);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(FirstDuel, IsWelcomedWithOneGiftHoweverOftenTheGameIsKilled) {
  StartAfterSevenLevels();
  while (!Player::IsThere("MultiplayerWelcomeGiftPopupView")) ASSERT_TRUE(Follow());
  const int lamps = Lamps();
  EXPECT_EQ(Xp(), 100);
  StartInLobby();
  const auto isInDuel = [this] { return Service<IGlobalStateManager>().CurrentState() == GameState::Gameplay; };
  for (int i = 0; i < 20 && !isInDuel(); ++i) Follow();
  EXPECT_TRUE(isInDuel()) << "its button is open";
  EXPECT_EQ(Lamps(), lamps);
  EXPECT_EQ(Xp(), 100);
}

TEST_F(FirstDuel, SaysNothingMoreToWhoLeavesInTheOpponentsTurn) {
  StartAfterSevenLevels();
  for (int i = 0; i < 100 && Told(R"("step id":"116d")") == 0; ++i)
    if (!Follow() && CanPlay()) TypeRight(*Solution());
  Player::Click("settingsButton");
  Loop::RunFor(0.5);
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, WhoStaysAwayFindsItStopped) {
  WaitForAds();
  GiveXp();
  EnterDuel();
  Service<IRewardedAdFacade>().AdWillShow.Raise();
  StayAway();
  Service<IRewardedAdFacade>().AdCompletedWithResult.Raise(false);
  EXPECT_FALSE(Player::IsThere("DuelEarlyTerminationPopupView")) << "it was an ad";
  Player::Click("settingsButton");
  Loop::RunFor(1);
  StayAway();
  EXPECT_FALSE(Player::IsThere("backToLobbyButton")) << "there is no way out of the pause any more";
  Player::Click("continueButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2);
  EXPECT_EQ(Ads(), 1);
  EXPECT_EQ(Xp(), 50);
  EXPECT_EQ(Told("force exit multiplayer"), 1);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, AKilledGameBeginsInTheLobbyAndKeepsResults) {
  StartInLobby();
  GiveXp();
  ChooseBoosters();
  StartInLobby();  // while boosters are chosen
  EnterDuel();
  StartInLobby();  // in the middle of a turn
  EXPECT_EQ(Xp(), 50);
  for (const double seconds : {0.1, 4.0}) {  // while the last letters open, and under the titles
    const int before = Xp();
    EnterDuel();
    ASSERT_TRUE(Loop::RunUntil(IsPlayersTurn, 60));  // nobody hears a cheat in the middle of a move
    Cheat("WinLevelCheat");
    Loop::RunFor(seconds);
    EXPECT_EQ(Player::IsThere("MultiplayerTitlesResultPopupView"), seconds > 1);
    StartInLobby();
    EXPECT_EQ(Xp(), before + 30);
  }
  EXPECT_EQ(Service<IMultiplayerLevelProgressManager>().AmountOfStartingDuels(), 4);
  EXPECT_EQ(Service<IMultiplayerLevelProgressManager>().AmountOfCompletedDuels(), 2);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, WhoLeavesBetweenTurnsTakesTheBannerAlong) {
  StartInLobby();
  EnterDuel();
  Player::Click("settingsButton");
  ASSERT_TRUE(Reach("TurnChangePopupView"));
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_FALSE(Player::IsThere("TurnChangePopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, WhoLeavesBehindALongAdHasGivenUpOnce) {
  WaitForAds();
  EnterDuel();
  Player::Click("settingsButton");
  Loop::RunFor(1);
  Player::Click("backToLobbyButton");
  ASSERT_EQ(Ads(), 1);
  StayAway();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Told(R"("name":"level over")"), 1);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, ASolvedPhraseHasItsResultWhoeverLeaves) {
  WaitForAds();
  const auto leave = [] { Player::Click("backToLobbyButton"); };
  const auto solve = [this] {
    Cheat("WinLevelCheat");
    Loop::RunFor(0.1);
  };
  for (const bool isSolvedBehindAd : {true, false}) {
    EnterDuel();
    ASSERT_TRUE(Loop::RunUntil(IsPlayersTurn, 60));  // nobody hears a cheat in the middle of a move
    const int before = Xp(), ads = Ads();
    Player::Click("settingsButton");
    Loop::RunFor(1);
    if (isSolvedBehindAd) leave();
    EXPECT_EQ(Ads(), ads + isSolvedBehindAd);
    solve();
    if (!isSolvedBehindAd) leave();
    BackToLobby();
    EXPECT_EQ(Xp(), before + 30);
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, NothingIsLostWhileTheLobbyOpens) {
  StartInLobby();
  GiveXp();
  for (const double secondsToLastLetter : {0.0, 0.1, 0.2, 0.3}) {
    EnterDuel();
    ASSERT_TRUE(Loop::RunUntil(IsPlayersTurn, 60));  // nobody hears a cheat in the middle of a move
    Player::Click("settingsButton");
    Loop::RunFor(1);
    Player::Click("backToLobbyButton");
    Loop::RunFor(secondsToLastLetter);
    Cheat("LoseLevelCheat");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    EXPECT_EQ(Xp(), 50) << "the last letter fell after " << secondsToLastLetter;
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(DuelPlay, WhoLeavesMayAnswerTheOfferBeforeTheAd) {
  hasAds = true;
  StartInLobby();
  WinLevels(7);
  EnterLobbyAfterWin();
  Loop::RunFor(40);  // the first half minute is free of ads
  EnterDuel();
  Player::Click("settingsButton");
  Loop::RunFor(1);
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(Reach("NoAdsPurchaseProposalPopupView", 5));
  Loop::RunFor(1);
  Player::Shoot("duel-leave-offer");
  Player::Click("continueButton");
  EXPECT_TRUE(ReachState(GameState::Lobby, 10));
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
