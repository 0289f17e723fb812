#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferService.h"
#include "tests/Results.h"
#include "tests/events/GiftOffers.h"

namespace game {
namespace {

class DailyMissions : public GiftOffers {
 protected:
  DailyMissions() {
    Configure("DailyMissionsBalanceCollection", R"([
      {"id": "easy", "levelsGoal": 1, "timeGoal": 10, "rewards": [{"itemId": "lamp", "amount": 1}]},
      {"id": "fair", "levelsGoal": 2, "timeGoal": 20, "rewards": [{"itemId": "lamp", "amount": 1}, {"itemId": "lamp", "amount": 2}]},
      {"id": "hard", "levelsGoal": 3, "rewards": []}])");
  }

  void Start(int day, int hour = 9) {
    SetClock(day, hour);
    offer = StartOffer<DailyMissionOfferService>("DailyMissionOffer", OfferNames::DailyMissionOffer,
                                                 R"({"goalIds": ["complete_any_levels", "hop", "play_time_minutes"]})");
  }
  void WinLevels(int count) {
    for (int i = 0; i < count; ++i) project.Resolve<ILevelManager>().LevelCompleted.Raise(LevelType::Star);
  }
  void Play(double seconds, GameMode mode = GameMode::Standard) {
    IGlobalStateManager& states = project.Resolve<IGlobalStateManager>();
    states.SetGameMode(mode);
    states.SetGameState(GameState::Gameplay);
    Loop::RunFor(seconds);
    states.SetGameState(GameState::Completed);
  }
  bool Collect() {
    std::optional<bool> isCollected;
    engine::Keep(offer->CollectOffer({}), isCollected).Forget();
    Loop::RunUntil([&] { return isCollected.has_value(); }, 10);
    return isCollected.value();
  }
  // The step and what is done of each goal, as it is saved.
  std::string Saved() {
    const auto& data = project.Resolve<IUserProfile>().Get<DailyMissionOfferData>();
    std::string saved = data.currentBalanceStepId;
    for (const GoalData& goal : data.goals)
      saved += fmt::format(" {}/{}", goal.goalProgress + goal.goalPending, goal.goalTarget);
    return saved;
  }

  std::shared_ptr<DailyMissionOfferService> offer;
};

TEST_F(DailyMissions, GetHarderAfterAGiftAndEasierAfterADayWithoutOne) {
  Start(1);
  EXPECT_EQ(Saved(), "easy 0/1 0/10");
  EXPECT_FALSE(Collect());
  WinLevels(1);
  Play(10.2);
  EXPECT_EQ(Saved(), "easy 1/1 10/10");
  EXPECT_TRUE(offer->IsRewardIsGoingToBeReceived());
  isInventoryOpen = false;
  EXPECT_FALSE(Collect());
  isInventoryOpen = true;
  EXPECT_TRUE(Collect());
  EXPECT_FALSE(Collect()) << "one gift a day";
  EXPECT_EQ(lamps, 1);

  Start(2);
  EXPECT_EQ(Saved(), "fair 0/2 0/20");
  WinLevels(1);
  Start(2, 15);
  EXPECT_EQ(Saved(), "fair 1/2 0/20");
  WinLevels(2);
  Play(20);
  EXPECT_EQ(lamps, 1);

  Start(4);  // the gift left lying is paid, and that day counts
  EXPECT_EQ(lamps, 4);
  EXPECT_EQ(Saved(), "hard 0/3");

  Start(9);
  EXPECT_EQ(lamps, 4);
  EXPECT_EQ(Saved(), "fair 0/2 0/20");
}

TEST_F(DailyMissions, BeginAnewAtMidnightWhileTheGameRuns) {
  Start(1);
  WinLevels(1);
  SetClock(1, 23, 59);
  Play(30);
  EXPECT_NEAR(offer->TimeLeft().Value(), 30, 1);
  int days = 0;
  const auto newDay = offer->GoalsUpdatedForNewDay.Subscribe([&] { ++days; });
  Play(50);  // twenty seconds of them belong to the new day
  EXPECT_EQ(days, 1);
  EXPECT_EQ(lamps, 0);
  EXPECT_EQ(Saved(), "easy 0/1 20/10");
}

TEST_F(DailyMissions, CountOnlyPlayInLevelsAndKeepItWhenTheGameEnds) {
  Start(1);
  Play(5, GameMode::Multiplayer);
  EXPECT_EQ(Saved(), "easy 0/1 0/10");
  Play(3);
  Play(0.2);
  Loop::RunFor(5);
  IGlobalStateManager& states = project.Resolve<IGlobalStateManager>();
  states.SetGameState(GameState::Gameplay);
  Loop::RunFor(4.1);
  project.Resolve<IApplicationEventsProvider>().OnApplicationFocus.Raise(false);
  EXPECT_EQ(Saved(), "easy 0/1 7/10") << "the device may end the game now";
  offer->Dispose();
  EXPECT_EQ(Saved(), "easy 0/1 7/10");
}

}  // namespace
}  // namespace game
