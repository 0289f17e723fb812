#pragma once

#include "engine/platform/StandIn.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// There is no tournament, unless a script has one: "Tournament.State" is 2 while it waits for the player's first win
// and 3 while it runs, and "Tournament.Streak" says how many levels were won in a row.
namespace game::stand_ins {

struct ScriptedTournament : engine::StandIn {
  ScriptedTournament() : StandIn("Tournament") {}
  EventState ScriptedState() const { return static_cast<EventState>(Scripted("State", 0)); }
  int ScriptedStreak() const { return Scripted("Streak", 0); }
  // One trophy for a win, two from the third in a row on, three from the sixth.
  static std::vector<StreakData> Streaks(int streak) {
    const int index = CurrentStreakIndex(streak);
    return {{{0, 2}, 1, "x1", index == 0}, {{3, 5}, 2, "x2", index == 1}, {{6}, 3, "x3", index == 2}};
  }
  static int CurrentStreakIndex(int streak) { return std::min(streak / 3, 2); }
};

struct TournamentInGame final : ScriptedTournament, ITournamentInGameService {
  bool IsTournamentActive() const override { return ScriptedState() == EventState::Active; }
  int CurrentStreak() const override { return ScriptedStreak(); }
  bool CanJoinTournament() const override { return ScriptedState() == EventState::Waiting; }
  TournamentStreakData CurrentStreakData() const override { return streak; }
  game::ScoreDataHistory ScoreDataHistory() const override { return scores; }
  std::shared_ptr<const LeaderboardSnapshot> UpdateTournamentState(bool isWin) override {
    Record("UpdateTournamentState", "isWin", isWin);
    streak = {ScriptedStreak(), isWin ? ScriptedStreak() + 1 : 0};
    if (!isWin || !IsTournamentActive()) return nullptr;
    const int trophies = Streaks(streak.NewStreak)[CurrentStreakIndex(streak.NewStreak)].multiplier;
    scores = {ScoreData{10, 2}, ScoreData{10 + trophies, 2}};
    LeaderboardSnapshot snapshot;
    snapshot.me = {"", *scores.New, "walker", true};
    snapshot.leaderboard = {{"Ada", {20, 1}, "baker", false}, snapshot.me, {"Ben", {5, 3}, "sailor", false}};
    return std::make_shared<LeaderboardSnapshot>(snapshot);
  }
  Task<> TryJoinTournamentAsync(bool isWin) override {
    if (isWin && CanJoinTournament()) Record("Join");
    return CompletedTask();
  }
  void Dispose() override {
    streak = {};
    scores = {};
  }
  TournamentStreakData streak;
  game::ScoreDataHistory scores;
};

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
  bool Initialized() const override { return ScriptedState() != EventState::None; }
  EventState State() const override { return ScriptedState(); }
  Task<> TryRunRewardGiveSequence(CancellationToken) override { return CompletedTask(); }
  int CurrentStreak() const override { return ScriptedStreak(); }
  void IncreaseStreakUsedCount() override { Record("IncreaseStreakUsedCount"); }
  TournamentStreaks GetStreaks(int oldStreak, int newStreak) const override {
    const int index = CurrentStreakIndex(newStreak);
    const bool isNew = index != CurrentStreakIndex(oldStreak);
    return {Streaks(oldStreak), isNew ? std::optional(index) : std::nullopt, index};
  }
  const std::vector<std::string>& WinRewardPopupLevelTypeExclusions() const override { return exclusions; }
  const std::vector<std::string> exclusions;
};

struct TournamentOffer final : ScriptedTournament, ITournamentOfferService, IOfferDataService {
  const std::string& OfferName() const override { return name; }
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
