#include <gmock/gmock.h>

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerProgressModel.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFocusTracker.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "tests/Calls.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using enum PassiveBoosterType;

// Plays duels as the screens do, from the choice of the boosters to the lobby after the result, and counts along.
class DuelEvening : public DuelRoom {
 protected:
  Duel Begin(std::vector<std::string> boosters) {
    auto& manager = Service<IGameplayMultiplayerManager>();
    EXPECT_TRUE(Keep(manager.TryShowBoosterSelectionPopupAsync({})));
    std::vector<int> choice;
    for (size_t i = 0; i < boosters.size(); ++i) choice.push_back(static_cast<int>(i));
    Service<IMultiplayerProgressModel>().SetLastSessionData({boosters, choice});
    const auto phrase = manager.CreateSession();
    Service<IGameplayBoosterSelectionSessionService>().ConfirmBoosterSelection();
    const auto player = manager.GetPlayerSession(Keep(manager.GetBoosterSelectionResultAsync({})).selectedBoosters);
    const auto opponent = Keep(manager.GetOpponentSession(phrase->Level(), player->ProfileModel(), {}));
    Service<IGameplayBoosterSelectionSessionService>().ResetBoosterSelection();
    Duel duel = duels.Begin(phrase, {player, opponent}, std::make_shared<AveragePlayer>());
    Analytics().SendLevelStartEvent(*phrase->Level(), duel.Profile(SessionType::Player));
    ++started;
    return duel;
  }
  // The result, and the way back through the lobby.
  MatchResultState End(Duel& duel) {
    Duels::Finish(duel);
    EXPECT_EQ(*duel.ends, 1);
    auto& results = Service<IMatchResultService>();
    const Sides<std::shared_ptr<BaseProfileModel>> profiles{duel.sessions.player->ProfileModel(),
                                                            duel.sessions.opponent->ProfileModel()};
    const MatchResultState result = results.CalculateMatchResults(profiles).player;
    const int change = results.CalculateXpGains(profiles).player;
    Service<IMultiplayerLevelProgressManager>().CompleteLevel(duel.phrase->Level()->levelId, change);
    SendOver(duel, ToLevelOverReason(result));
    ++completed;
    xp = std::max(0, xp + change);
    return result;
  }
  void SendOver(const Duel& duel, MultiplayerLevelOverReason reason) {
    Analytics().SendLevelOverEvent(*duel.phrase->Level(), duel.Profile(SessionType::Player),
                                   duel.Profile(SessionType::Opponent), reason);
  }
  void ExpectAllIsCounted() {
    auto& currencies = Service<ICurrencyManager>();
    currencies.ApplyPendingTransactionById(CurrencyIds::Xp);
    EXPECT_EQ(currencies.GetAmountById(CurrencyIds::Xp), xp);
    EXPECT_EQ(Service<IMultiplayerProgressModel>().AmountOfStartingDuels(), started);
    EXPECT_EQ(Service<IMultiplayerProgressModel>().AmountOfCompletedDuels(), completed);
    EXPECT_EQ(inventory.GetCount("booster/openLetter"), lamps);
    EXPECT_EQ(engine::CountCalls(R"("name":"level start")"), started);
  }
  IMultiplayerGameplayAnalytics& Analytics() { return Service<IMultiplayerGameplayAnalytics>(); }

  int started = 0, completed = 0, xp = 0, lamps = 5;
};

TEST_F(DuelEvening, SixtyDuelsAreCountedRightlyHoweverTheyEnd) {
  auto& lessons = Service<ITutorialManager>();
  EXPECT_TRUE(Service<IGameplayMultiplayerManager>().IsLevelTutorial());
  Duel lesson = Begin({"PlusPlayerTimeBig", "MultiplyAnyLetter"});
  EXPECT_EQ(lesson.phrase->Level()->levelId, "duel-lesson");
  End(lesson);
  for (const TutorialType type :
       {TutorialType::BoosterSelection, TutorialType::LookingOpponent, TutorialType::BasicMultiplayerGameplay})
    lessons.CompleteTutorialAndGiveReward(type);
  lamps = inventory.GetCount("booster/openLetter");
  ExpectAllIsCounted();

  const PassiveBoosters boosters = Service<IPassiveBoosterSelectionService>().GetAvailableBoosters();
  std::set<DifficultyType> met;
  std::set<MatchResultState> results;
  for (int i = 0; i < 59; ++i) {
    Duel duel = Begin({ToBoosterId(boosters[i % boosters.size()]->Type()), "PlusPointLastLetter", "FirstTurn"});
    const auto difficulty =
        std::dynamic_pointer_cast<OpponentProfileModel>(duel.sessions.opponent->ProfileModel())->difficultyType;
    if (started <= 10)
      EXPECT_EQ(difficulty, DifficultyType::Easy);
    else
      met.insert(difficulty);
    const bool hasLamp = lamps > 0;
    if (i % 7 == 0) duel.table->wantsHint = true;
    results.insert(End(duel));
    if (i % 7 == 0) {
      EXPECT_EQ(duel.Profile(SessionType::Player).stats.hintUsed, hasLamp);
      lamps = hasLamp ? lamps - 1 : inventory.GetCount("booster/openLetter");
    }
    ExpectAllIsCounted();
  }
  EXPECT_EQ(met.size(), 3u);
  EXPECT_TRUE(results.contains(MatchResultState::Win) && results.contains(MatchResultState::Lose));

  Duel drawn = Begin({"DoubleHint"});
  Loop::RunFor(1);
  Service<IDebugCheatNotifier>().NotifyCheat("DrawLevelCheat");
  EXPECT_EQ(End(drawn), MatchResultState::Draw);
  ExpectAllIsCounted();
  EXPECT_THAT(engine::StandIn::Calls().back(), testing::HasSubstr(R"("is win":true)"));

  Duel left = Begin({"DoubleHint"});
  Loop::RunFor(20);
  Duels::Close(left);
  SendOver(left, MultiplayerLevelOverReason::Exit);
  ExpectAllIsCounted();
  EXPECT_EQ(*left.ends, 0);
  EXPECT_THAT(lines.Lines(), testing::SizeIs(1)) << "only the log's own line";
}

TEST_F(DuelEvening, AnalyticsHearHowADuelWent) {
  const auto level = duels.MakePhrase("duel-lesson")->Level();
  PlayerProfileModel player("player", 40, 120, "walker", duels.BoostersOf({PlusPlayerTimeMed}));
  const PlayerProfileModel opponent("opponent", 55, 120, "baker", {});
  const struct {
    MultiplayerLevelOverReason reason;
    const char* told;
  } cases[] = {{MultiplayerLevelOverReason::Lose, R"("is win":false,.*"reason":"lose multiplayer")"},
               {MultiplayerLevelOverReason::Draw, R"("is win":true,.*"reason":"draw")"},
               {MultiplayerLevelOverReason::ForceExit, R"("is win":false,.*"reason":"force exit multiplayer")"}};
  for (const auto& [reason, told] : cases) {
    Loop::RunFor(2);
    Analytics().SendLevelOverEvent(*level, player, opponent, reason);
    const std::string& call = engine::StandIn::Calls().back();
    EXPECT_THAT(call, testing::ContainsRegex(told));
    EXPECT_THAT(call, testing::ContainsRegex(R"("points earned by opponent":55.*"points earned by player":40)"));
    EXPECT_THAT(call, testing::HasSubstr(R"("start boost amount":1,"start boost1 type":"PlusPlayerTimeMed",)"
                                         R"("start boost2 type":"none")"));
    EXPECT_EQ(call.find("mistakes points"), call.npos);
  }
  player.stats.AddMistakeIndex(3);
  player.stats.AddMistakeIndex(7);
  Analytics().SendLevelOverEvent(*level, player, opponent, MultiplayerLevelOverReason::Exit);
  EXPECT_THAT(engine::StandIn::Calls().back(), testing::HasSubstr(R"("mistakes points":"3,7")"));
}

TEST_F(DuelEvening, AbsenceEndsADuelUnlessAnAdFillsTheScreen) {
  auto& tracker = Service<IMultiplayerFocusTracker>();
  int exceeded = 0;
  const auto ending = tracker.FocusLostExceeded.Subscribe([&] { ++exceeded; });
  const auto leaveFor = [](double seconds) {
    engine::Player::SetFocus(false);
    Loop::RunFor(seconds);
    engine::Player::SetFocus(true);
  };
  for (int duel = 1; duel <= 2; ++duel) {
    tracker.BeginTracking();
    leaveFor(29);
    EXPECT_EQ(exceeded, duel - 1);
    Service<IMultiplayerAdFocusTrackerService>().StartTracking();
    Service<IRewardedAdFacade>().AdWillShow.Raise();
    leaveFor(40);
    Service<IRewardedAdFacade>().AdCompletedWithResult.Raise(false);
    EXPECT_EQ(exceeded, duel - 1);
    leaveFor(31);
    EXPECT_EQ(exceeded, duel);
    Service<IRewardedAdFacade>().AdWillShow.Raise();  // its end comes too late for this duel
    tracker.Dispose();
    leaveFor(31);
    EXPECT_EQ(exceeded, duel);
  }
  tracker.BeginTracking();
  leaveFor(31);
  EXPECT_EQ(exceeded, 3);
}

TEST_F(DuelEvening, AKilledDuelCountsAsStartedAndCostsNothing) {
  inventory.counts["currency/xp"] = 50;
  Duel killed = Begin({"SecondTurn"});
  Loop::RunFor(5);
  engine::Container next;
  InstallModules(next, false);
  next.Initialize();
  next.Resolve<IUserProfile>().Initialize();
  const auto& progress = next.Resolve<IMultiplayerProgressModel>();
  EXPECT_EQ(progress.AmountOfStartingDuels(), 1);
  EXPECT_EQ(progress.AmountOfCompletedDuels(), 0);
  EXPECT_EQ(next.Resolve<ICurrencyManager>().GetPendingTransactionAmount(CurrencyIds::Xp), 0);
  next.Dispose();
  Duels::Close(killed);
}

}  // namespace
}  // namespace game
