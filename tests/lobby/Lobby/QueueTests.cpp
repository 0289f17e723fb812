#include <fmt/ranges.h>

#include "engine/core/Loop.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/lobby/Lobby/Feature/Actions/LevelActionExecutor.h"
#include "game/lobby/Lobby/Feature/Actions/LobbyActionService.h"
#include "game/lobby/Lobby/Feature/Road/LobbyLevelsGalleryPresenter.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

// Writes down the names of all actions, and does nothing else.
struct Recorder final : ILobbyActionService {
  Task<> ExecuteActionReactionAsync(LobbyAction action, CancellationToken token) override {
    engine::ThrowIfCancelled(token);
    std::string name = engine::detail::NameOf(action.Type());
    name = name.substr(name.rfind(':') + 1);
    if (name == failing) throw std::runtime_error("failed");
    names.push_back(name.substr(0, name.size() - std::string("Action").size()) + (isBlocked ? "!" : ""));
    return CompletedTask();
  }
  void ClearActions() override {}
  void Register(std::type_index, Reaction) override {}
  std::vector<std::string> names;
  std::string failing;
  bool isBlocked = false;
};

// A road of three stones, on which the second is next.
struct Road final : ILobbyLevelsGalleryPresenter {
  Task<> InitializeAsync(LobbyLevelsGalleryModel) override { return CompletedTask(); }
  Ref<BaseLevelView> GetLevelItemByIndex(int index) const override { return stones.at(index); }
  Ref<BaseLevelView> GetActiveLevelItem() const override { return stones.at(1); }
  void Dispose() override {}
  std::vector<Ref<BaseLevelView>> stones;
};

struct Context final : ILobbyContext, IScreenLockController {
  ILobbyPlayButtonPresenter& LobbyPlayButtonPresenter() const override { throw std::logic_error("not here"); }
  ILobbyMultiplayerButtonPresenter& LobbyMultiplayerButtonPresenter() const override {
    throw std::logic_error("not here");
  }
  ILobbyLevelsGalleryPresenter& LobbyLevelsGalleryPresenter() const override { return road; }
  ILobbyCharacterPresenter& LobbyCharacterPresenter() const override { throw std::logic_error("not here"); }
  ILobbyTutorialPresenter& LobbyTutorialPresenter() const override { throw std::logic_error("not here"); }
  IStoreButtonPresenter& StoreButtonPresenter() const override { throw std::logic_error("not here"); }
  IJourneyOffersPresenter& JourneyOffersPresenter() const override { throw std::logic_error("not here"); }
  IScreenLockController& ScreenLockController() const override { return const_cast<Context&>(*this); }
  IProfileButtonIconPresenter& ProfileButtonIconPresenter() const override { throw std::logic_error("not here"); }
  ILobbyEventWidgetsPresenter& LobbyEventWidgetsPresenter() const override { throw std::logic_error("not here"); }

  void Initialize(IInputBlockable&) override {}
  void RequestBlockInput() override { recorder.isBlocked = true; }
  void RequestUnblockInput() override { recorder.isBlocked = false; }

  mutable Road road;
  Recorder recorder;
};

class Queues : public WholeGame {
 protected:
  void SetUp() override {
    Start();
    ASSERT_TRUE(Loop::RunUntil([this] { return Service<INavigation>().IsLobbyFree(); }));  // the curtain opens
    executor = std::make_shared<LevelActionExecutor>(context.recorder, Service<ILevelProgressManager>(),
                                                     Service<INavigation>());
  }
  void MakeRoad(GameModeType next) {
    for (const auto& [gameMode, template_] : {std::pair(GameModeType::Hard, "Hard"), std::pair(next, "Default"),
                                              std::pair(GameModeType::Basic, "Default")}) {
      const std::string key = std::string("Levels/LobbyV1/LevelCell-") + template_;
      const auto stone = engine::Instantiate(TheGame().Project(), engine::Assets::Load<BaseLevelView>(key));
      stone->Initialize(static_cast<int>(context.road.stones.size()) + 4, static_cast<int>(context.road.stones.size()),
                        JourneyLevelState::Active, gameMode);
      context.road.stones.push_back(stone);
    }
    executor->Initialize(context);
  }
  std::string Names() const { return fmt::format("{}", fmt::join(context.recorder.names, " ")); }

  Context context;
  std::shared_ptr<LevelActionExecutor> executor;
};

constexpr char kRewards[] = "CheckPendingLevelReward CheckPendingProfileReward CheckHolidayPendingReward";
constexpr char kOffers[] =
    "TryShowDailyMissionOffer TryShowDailyChallengeOffer TryShowMultiplayerWelcomeTutorial TryStartStoryEventOffer "
    "TryEndStoryEventOffer TryStartWelcomeTournamentOfferTutorial TryStartFirstEntryTournamentOfferTutorial "
    "TryEndTournamentOffer TryStartHolidayStoryEventOffer TryOpenHolidayEventOffer TryEndHolidayStoryEventOffer";

TEST_F(Queues, AWonLevelPaysMovesTheCharacterAndThenOffers) {
  MakeRoad(GameModeType::Basic);
  executor->ExecuteWinnerQueue(ModeType::SinglePlayer, LevelType::Hard, {}).Forget();
  EXPECT_EQ(Names(), std::string(kRewards) +
                         " UpdateLevelItem SwitchLevelItem CharacterJumpToNextLevel UpdateLevelItem CharacterIdle "
                         "CheckGainedHolidayItems " +
                         kOffers + " TryShowPlayButtonTutorial TryShowProfileTutorial");
}

TEST_F(Queues, AStarLevelIsOfferedWhenTheWayThereIsDone) {
  MakeRoad(GameModeType::Star);
  executor->ExecuteWinnerQueue(ModeType::SinglePlayer, LevelType::Basic, {}).Forget();
  const std::vector<std::string>& names = context.recorder.names;
  ASSERT_EQ(names.size(), 12u);
  EXPECT_EQ(names[0], "CheckPendingLevelReward!");
  EXPECT_EQ(names[8], "CheckGainedHolidayItems!");
  EXPECT_EQ(names[9], "ShowStarLevelOffer");
}

TEST_F(Queues, OneThatFailsOrIsCancelledLeavesTheLobbyFree) {
  MakeRoad(GameModeType::Star);
  context.recorder.failing = "CharacterIdleAction";
  executor->ExecuteWinnerQueue(ModeType::SinglePlayer, LevelType::Basic, {}).Forget();
  EXPECT_EQ(context.recorder.names.size(), 7u);
  EXPECT_FALSE(context.recorder.isBlocked);
  EXPECT_TRUE(log.Has("failed"));
}

TEST_F(Queues, OtherGamesLeaveLessToDo) {
  MakeRoad(GameModeType::Basic);
  const auto run = [this](Task<> queue) {
    queue.Forget();
    std::string names = Names();
    context.recorder.names.clear();
    return names;
  };
  EXPECT_EQ(run(executor->ExecuteFailureQueue(ModeType::SinglePlayer, {})), "");
  EXPECT_EQ(run(executor->ExecuteFailureQueue(ModeType::Multiplayer, {})), "CharacterLostXp DuelFailScoreAdjustment");
  EXPECT_EQ(run(executor->ExecuteWinnerQueue(ModeType::Multiplayer, LevelType::Basic, {})),
            "CharacterEarnedXp DuelWinScoreAdjustment");
  EXPECT_EQ(run(executor->ExecuteDefaultQueue({})), std::string(kRewards) + " " + kOffers);
  EXPECT_EQ(run(executor->ExecuteLevelRejectedQueue({})),
            std::string("SkipLevelItem CharacterIdle ") + kRewards + " " + kOffers);
}

TEST_F(Queues, BehindTheLastLevelTheCharacterHopsOnTheSpot) {
  MakeRoad(GameModeType::Random);
  ILevelProgressManager& journey = Service<ILevelProgressManager>();
  journey.SetCompleteLevels(journey.GetMaxGlobalJourneyLevelNumber());
  executor->ExecuteWinnerQueue(ModeType::SinglePlayer, LevelType::Basic, {}).Forget();
  EXPECT_EQ(context.recorder.names.back(), "CompleteAllLevelItems");

  context.recorder.names.clear();
  Service<ILevelManager>().CreateLevelByType(LevelType::Basic, false);  // a known one
  ASSERT_TRUE(journey.IsRandomModeActive());
  executor->ExecuteWinnerQueue(ModeType::SinglePlayer, LevelType::Basic, {}).Forget();
  EXPECT_EQ(Names(), std::string("CharacterIdleJump CharacterIdle ") + kRewards + " " + kOffers);
}

TEST(LobbyActions, GoToTheLatestReactionOfTheirOwnKind) {
  const auto service = std::make_shared<LobbyActionService>();
  std::string done;
  const auto react = [&](const char* name) {
    return [&done, name](SkipLevelItemAction action, CancellationToken) {
      done += name + std::to_string(action.levelIndex);
      return CompletedTask();
    };
  };
  service->RegisterActionReaction<SkipLevelItemAction>(react("first"));
  service->RegisterActionReaction<SkipLevelItemAction>(react("second"));
  service->ExecuteActionReactionAsync(SkipLevelItemAction{3}, {}).Forget();
  EXPECT_EQ(done, "second3");

  engine::LogCapture lines;
  service->ExecuteActionReactionAsync(CharacterIdleAction(), {}).Forget();
  EXPECT_TRUE(lines.Has("No action reaction registered for type game::CharacterIdleAction"));
}

}  // namespace
}  // namespace game
