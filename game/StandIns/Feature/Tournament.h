/*
 * Plays a tournament from two scripted values instead of a backend. ScriptedTournament reads the
 * state and the streak anew with each call, so the three classes built on it agree without sharing
 * an object. TournamentInGame works out what a finished level earns, Tournament answers for the
 * session, cache, analytics and settings with the script's values or with empty ones, and
 * TournamentOffer turns the state into that of an offer. What callers set is mostly dropped: only
 * the script moves the tournament on. TournamentInstaller binds the three to their interfaces.
 */
#pragma once

#include "engine/platform/StandIn.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentEndHandlerProcess.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// There is no tournament, unless a script has one: "Tournament.State" is 2 while it waits for the player's first win
// and 3 while it runs, and "Tournament.Streak" says how many levels were won in a row.
namespace game::stand_ins {

struct ScriptedTournament : engine::StandIn {
  ScriptedTournament() : StandIn("Tournament") {}
  // The number is cast unchecked, so the script's 2 and 3 have to stay equal to
  // EventState::Waiting and EventState::Active. Without a scripted value it is 0.
  EventState ScriptedState() const { return static_cast<EventState>(Scripted("State", 0)); }
  int ScriptedStreak() const { return Scripted("Streak", 0); }
  // One trophy for a win, two from the third in a row on, three from the sixth.
  static std::vector<StreakData> Streaks(int streak) {
    // The index marks the one step that is current. A streak of 4 gives index 1, so only "x2", for
    // 3 to 5 wins, carries true. The last step has no upper end.
    const int index = CurrentStreakIndex(streak);
    return {{{0, 2}, 1, "x1", index == 0}, {{3, 5}, 2, "x2", index == 1}, {{6}, 3, "x3", index == 2}};
  }
  // Whole-number division makes steps of three wins: 2 gives 0, 3 gives 1, 6 gives 2. The cap
  // keeps longer streaks on the last step, as 9 / 3 = 3 would point past the three entries of
  // Streaks. Nothing bounds the index from below, so the streak has to be 0 or more.
  static int CurrentStreakIndex(int streak) { return std::min(streak / 3, 2); }
};

// The real one takes its place soon; until then this keeps others compiling.
struct TournamentInGame final : ScriptedTournament, ITournamentInGameService {
  // Keeps only a reference, so the session model has to outlive this object. With the bindings
  // below, the interface it asks for is served by Tournament.
  explicit TournamentInGame(ITournamentSessionModel& model) : model(model) {}
  ITournamentSessionModel& TournamentSessionModel() const override { return model; }
  bool IsTournamentActive() const { return ScriptedState() == EventState::Active; }
  int CurrentStreak() const override { return ScriptedStreak(); }
  bool CanJoinTournament() const override { return ScriptedState() == EventState::Waiting; }
  TournamentStreakData CurrentStreakData() const override { return streak; }
  // The type is written with its namespace because this method has the same name and hides it
  // inside the class.
  game::ScoreDataHistory ScoreDataHistory() const override { return scores; }
  // Works out the result of one level. The streak is renewed for every result, but a snapshot
  // comes back only for a win while the tournament runs; otherwise the answer is null and the
  // scores stay as they were, so callers have to check for null.
  std::shared_ptr<const LeaderboardSnapshot> UpdateTournamentState(bool isWin) override {
    Record("UpdateTournamentState", "isWin", isWin);
    // Old streak first, then the new one: with 2 scripted, a win gives {2, 3} and a loss {2, 0}.
    // The script's own number is not raised, so a second win gives {2, 3} again until the script
    // changes it.
    streak = {ScriptedStreak(), isWin ? ScriptedStreak() + 1 : 0};
    if (!isWin || !IsTournamentActive()) return nullptr;
    // Uses the new streak, so the win that reaches a step is already paid by it: from 2 to 3 wins
    // the index is 1 and the level earns 2 trophies, from 5 to 6 it is 2 and earns 3.
    const int trophies = Streaks(streak.NewStreak)[CurrentStreakIndex(streak.NewStreak)].multiplier;
    // Each win starts again from 10 and does not add to the last result: 2 trophies always make 10
    // and 12.
    scores = {ScoreData{10, 2}, ScoreData{10 + trophies, 2}};
    LeaderboardSnapshot snapshot;
    // Has to follow the scores, as it reads the new one, and come before the list, which takes a
    // copy of this entry.
    snapshot.me = {"", *scores.New, "walker", true};
    // The order is fixed, not sorted. It holds because the player gets 11 to 13 points, always
    // between the 20 above and the 5 below.
    snapshot.leaderboard = {{"Ada", {20, 1}, "baker", false}, snapshot.me, {"Ben", {5, 3}, "sailor", false}};
    return std::make_shared<LeaderboardSnapshot>(snapshot);
  }
  // Only records that a join would happen, after a win in the waiting state. The state does not
  // turn to running by itself; the script has to set 3.
  Task<> TryJoinTournamentAsync(bool isWin) override {
    if (isWin && CanJoinTournament()) Record("Join");
    return CompletedTask();
  }
  // Empties the results of the last level. The script's values and the session model are left
  // alone, so the object can be used again afterwards.
  void Dispose() override {
    streak = {};
    scores = {};
  }
  ITournamentSessionModel& model;
  TournamentStreakData streak;
  game::ScoreDataHistory scores;
};

// One object behind eight interfaces. Where several of them declare the same method, such as a
// state or a streak, the single override here answers for each, so they can't disagree.
struct Tournament final : ScriptedTournament,
                          ITournamentInteractor,
                          ITournamentAnalyticsSender,
                          ITournamentSessionModel,
                          ITournamentEndHandlerProcess,
                          ITournamentStreakProvider,
                          ITournamentCacheProvider,
                          ITournamentReviewDataFactory,
                          ITournamentSettingsProvider {
  void TryIncreaseBoosterUsageCount(const std::string&) override {}
  void AddTournamentLevelOverProperties(AnalyticsParameters&, int) override {}
  // True while waiting as well as while running, unlike IsTournamentStarted, which is true only
  // while running.
  bool Initialized() const override { return ScriptedState() != EventState::None; }
  EventState State() const override { return ScriptedState(); }
  Task<> TryRunRewardGiveSequence(CancellationToken) override { return CompletedTask(); }
  int CurrentStreak() const override { return ScriptedStreak(); }
  // Leaves a record of the call but counts nothing.
  void IncreaseStreakUsedCount() override { Record("IncreaseStreakUsedCount"); }
  // Tells the step of the new streak and whether it differs from the old one. From 2 to 3 the
  // index goes from 0 to 1 and is given as new; from 3 to 4 it stays 1 and the optional is empty.
  // A fall counts as new too: from 6 to 0 gives 0.
  TournamentStreaks GetStreaks(int oldStreak, int newStreak) const override {
    const int index = CurrentStreakIndex(newStreak);
    const bool isNew = index != CurrentStreakIndex(oldStreak);
    // The list is built for the old streak, so its current mark still shows the step before the
    // change, while the other two values speak of the new one.
    return {Streaks(oldStreak), isNew ? std::optional(index) : std::nullopt, index};
  }
  const std::vector<std::string>& WinRewardPopupLevelTypeExclusions() const override { return exclusions; }
  // Stays empty, so no level type is excluded. It is a member because the getter returns a
  // reference, which has to stay valid after the call.
  const std::vector<std::string> exclusions;

  using Status = wire::tournament::v1::UserTournamentStatus;
  Status CachedServerState() const override { return {}; }
  void SetCachedServerState(Status) override {}
  bool IsTournamentStarted() const override { return ScriptedState() == EventState::Active; }
  // Null even while the script has the tournament running; the player's entry is found only in the
  // snapshot that TournamentInGame makes.
  const LeaderboardPlayer* CurrentPlayer() const override { return nullptr; }
  const std::vector<LeaderboardPlayer>& Leaderboard() const override { return session.leaderboard; }
  const TournamentRewards& Rewards() const override { return session.rewards; }
  std::optional<DateTime> ExpiredTime() const override { return {}; }
  std::optional<TimeSpan> Duration() const override { return {}; }
  const std::string& TournamentKey() const override { return session.tournamentKey; }
  const std::string& TournamentName() const override { return session.tournamentName; }
  const std::string& ParticipationId() const override { return session.participationId; }
  void Initialize(EventState, TournamentSession) override {}
  void UpdatePlayerScore(int64_t, int, bool) override {}
  void UpdateLeaderboard(std::vector<LeaderboardPlayer>) override {}
  void UpdatePlayerData(const std::string&, const std::string&) override {}
  void CheatFinishDuration() override {}
  void SetTournamentStarted(DateTime, TimeSpan, const std::string&) override {}
  // Dropped like the other changes to the session: State keeps answering with the script's value,
  // whatever is set here.
  void SetState(EventState) override {}
  void SetDuration(TimeSpan) override {}
  void InvokeTournamentCycleFinished() override {}
  void Clear() override {}
  // Backs the getters that return references. No method here writes to it, so they give its
  // default values.
  TournamentSession session;

  bool TournamentJoinConnectionLost() const override { return false; }
  bool IsJoinInProgress() const override { return false; }
  template <class T>
  static Task<std::optional<T>> Nothing() {
    // An empty result is no failure: the task ends normally and the caller finds no value. The
    // co_return makes this a coroutine, which builds the task around the value.
    co_return std::nullopt;
  }
  Task<std::optional<wire::tournament::v1::UserTournament>> GetAvailableTournamentAsync(CancellationToken) override {
    return Nothing<wire::tournament::v1::UserTournament>();
  }
  Task<> JoinTournamentsAsync(int, int, CancellationToken) override { return CompletedTask(); }
  Task<std::optional<wire::tournament::v1::GetTournamentStateResponse>> GetTournamentStateAsync(
      bool, std::string, bool, CancellationToken) override {
    return Nothing<wire::tournament::v1::GetTournamentStateResponse>();
  }
  Task<> TryAddTournamentScoreAsync(int64_t, int, CancellationToken) override { return CompletedTask(); }
  Task<std::optional<wire::tournament::v1::ClaimTournamentRewardResponse>> ClaimRewardAsync(
      bool, CancellationToken) override {
    return Nothing<wire::tournament::v1::ClaimTournamentRewardResponse>();
  }
  Task<bool> UpdateUserProfileAsync(std::string, std::string, CancellationToken) override { co_return false; }
  void IncreasePassedLevels() override {}
  void Abort(const std::exception&) override {}

  void SendTournamentStarted(int) override {}
  void SendTournamentRoomPopupOpened(const std::string&, int) override {}
  void SendTournamentEnd(const TournamentProgressData&, int, int64_t, int) override {}
  void AddTournamentsParticipatedProperty() override {}
  void AddTournamentsWonProperty(bool) override {}
  void SetRewardUserProperty(const std::string&, int) override {}

  const StreakData& CurrentStreakData() const override { return streakData; }
  // Follows the streak at the moment of the call, always from 0 to 2 for streaks of 0 or more.
  int CurrentStreakDataIndex() const override { return CurrentStreakIndex(ScriptedStreak()); }
  const StreakData streakData;
  void Initialize() override {}
  void IncreaseStreak() override {}
  void ResetStreak() override {}

  int PlayedTournaments() const override { return 0; }
  std::vector<StreakConfiguration> CachedStreakWinConfiguration() const override { return {}; }
  void CacheDebt(const ScoreDebt&) override {}
  std::vector<ScoreDebt> GetCachedDebt() const override { return {}; }
  void RemoveDebts(const std::vector<ScoreDebt>&) override {}
  void ClearDebtCache() override {}
  void IncrementPlayedTournaments() override {}
  void CacheState(Status) override {}
  void CacheTournamentData(const TournamentSessionData&) override {}
  std::optional<TournamentCache> GetCachedLeaderboard() const override { return {}; }
  void IncreaseTotalCompletedLevels() override {}
  void SetPendingReward(const std::vector<RewardItem>&) override {}
  std::vector<RewardItem> GetPendingReward() const override { return {}; }
  void IncrementTournamentStartAttempts() override {}
  void ClearCache() override {}
  // Nothing is counted, so the total after the increase is 0 each time.
  int IncreaseTotalGamesDuringTournament() override { return 0; }
  void IncreaseBoosterUsedCount(const std::string&) override {}

  StreakData GetStreakData(int, int) const override { return {}; }
  TournamentReviewWidgetData ResolveTournamentReviewWidgetData(
      int, int, std::optional<int>, std::optional<int64_t>, Reason,
      std::shared_ptr<const LeaderboardSnapshot>) const override {
    return {};
  }
  // Available means running here: in the waiting state this is false, though a win could then
  // join.
  bool IsTournamentAvailable() const override { return IsTournamentStarted(); }
  int AvailableLevel() const override { return 0; }
  const std::vector<StreakConfiguration>& StreakWinConfiguration() const override { return configuration; }
  const std::vector<StreakConfiguration> configuration;
  void Initialize(std::vector<StreakConfiguration>, std::vector<std::string>, int) override {}
  std::vector<StreakData> ResolveStreaks(int streak) const override { return Streaks(streak); }
  std::string GetTournamentName(const std::string& name) const override { return name; }
};

struct TournamentOffer final : ScriptedTournament, ITournamentOfferService, IOfferDataService {
  const std::string& OfferName() const override { return name; }
  // The property is brought up to date only by this call. Whoever keeps the reference sees a
  // change in the script only after State is asked for again. Waiting already counts as active, so
  // a scripted 2 or 3 gives Active.
  ReactiveProperty<OfferState>& State() override {
    state.SetValue(ScriptedState() == EventState::None ? OfferState::Inactive : OfferState::Active);
    return state;
  }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  int AvailableFromLevel() const override { return 0; }
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem&) override { return nullptr; }
  void SaveOfferModel(const OfferModel&) override {}
  const std::string name = OfferNames::TournamentOffer;
  ReactiveProperty<OfferState> state;
};

struct TournamentInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ITournamentInGameService>().To<TournamentInGame>();
    // One Tournament serves all eight interfaces. An interface added to the class has to be added
    // to this list too, or it can't be resolved through this binding.
    project
        .Bind<ITournamentInteractor, ITournamentAnalyticsSender, ITournamentSessionModel, ITournamentEndHandlerProcess,
              ITournamentStreakProvider, ITournamentCacheProvider, ITournamentReviewDataFactory,
              ITournamentSettingsProvider>()
        .To<Tournament>()
        .AsSingle();
    project.Bind<IOfferService, IOfferDataService, ITournamentOfferService>().To<TournamentOffer>().AsSingle();
  }
};

}  // namespace game::stand_ins
