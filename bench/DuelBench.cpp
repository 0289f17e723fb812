#include <benchmark/benchmark.h>

#include "app/Modules.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "tests/Player.h"
#include "tests/duels/Duels.h"

// Whether duels are fair, and fast. What a player would suspect stands in the counters.
namespace game {
namespace {

// The game with its shipped content and a new player.
struct DuelGame {
  DuelGame() {
    engine::Files::SetDataFolder(folder);
    engine::Player::Open();
    InstallModules(project, false);
    project.Initialize();
    project.Resolve<IUserProfile>().Initialize();
    LoadShippedContent(project);
    duels.emplace(project);
  }
  ~DuelGame() {
    project.Dispose();
    Loop::Shutdown();
    engine::Files::DeleteTree(folder);
  }

  const std::string folder = std::filesystem::temp_directory_path() / ("duel-bench" + std::to_string(getpid()));
  engine::Container project;
  std::optional<Duels> duels;
};

// What the duels of one kind add up to.
struct Totals {
  void Add(const Duel& duel, double duration) {
    const int difference = duel.Score(SessionType::Player) - duel.Score(SessionType::Opponent);
    won += difference > 0 ? 1 : difference == 0 ? 0.5 : 0;
    seconds += duration;
    rounds += duel.phrase->Level()->amountOfRounds;
    margin += std::abs(difference);
    ++count;
  }

  double won = 0, seconds = 0, rounds = 0, margin = 0, count = 0;
};

// Lets the average player meet this opponent again and again. Both sides are given their boosters anew for each duel.
void PlayDuels(benchmark::State& state, DuelGame& game, DifficultyType difficulty,
               const std::function<Sides<PassiveBoosters>()>& drawBoosters) {
  Totals totals;
  for (auto _ : state) {
    const auto [ofPlayer, ofOpponent] = drawBoosters();
    Duel duel = game.duels->Begin(game.duels->MakeAnyPhrase(), game.duels->MakeSides(difficulty, ofPlayer, ofOpponent),
                                  std::make_shared<AveragePlayer>());
    totals.Add(duel, Duels::Finish(duel));
  }
  state.counters["won%"] = 100 * totals.won / totals.count;
  state.counters["seconds"] = totals.seconds / totals.count;
  state.counters["rounds"] = totals.rounds / totals.count;
  state.counters["margin"] = totals.margin / totals.count;
}

// Against each difficulty, with boosters drawn as in the game; the player takes any of the three.
void Fairness(benchmark::State& state) {
  const auto difficulty = static_cast<DifficultyType>(state.range(0));
  state.SetLabel(std::string(engine::NameOf(difficulty)));
  DuelGame game;
  auto& boosters = game.duels->container.Resolve<IPassiveBoosterSelectionService>();
  PlayDuels(state, game, difficulty, [&boosters] {
    const PassiveBoosters offered = boosters.GetBoosterPlayerSelection(3, {});
    const PassiveBoosters chosen{offered[engine::Random::Int(0, std::ssize(offered))]};
    return Sides<PassiveBoosters>{chosen, boosters.GetOpponentBoosters(chosen)};
  });
}
BENCHMARK(Fairness)
    ->DenseRange(0, 2)
    ->Iterations(getenv("N") ? atoi(getenv("N")) : 2000)
    ->Unit(benchmark::kMillisecond);

// What a single booster changes, on either side.
void FairnessOfBoosters(benchmark::State& state) {
  const auto owner = static_cast<SessionType>(state.range(0));
  const auto type = static_cast<PassiveBoosterType>(state.range(1));
  state.SetLabel((owner == SessionType::Player ? "player has " : "opponent has ") + ToBoosterId(type));
  DuelGame game;
  Sides<PassiveBoosters> boosters;
  boosters[owner] = game.duels->BoostersOf({type});
  PlayDuels(state, game, DifficultyType::Medium, [&boosters] { return boosters; });
}
void EachBooster(benchmark::internal::Benchmark* benchmark) {
  for (const PassiveBoosterType type : engine::ValuesOf<PassiveBoosterType>()) {
    if (type == PassiveBoosterType::MultiplyLetterCommon || type == PassiveBoosterType::MultiplyLetterRare) continue;
    for (const SessionType owner : {SessionType::Player, SessionType::Opponent})
      benchmark->Args({static_cast<int>(owner), static_cast<int>(type)});
  }
}
BENCHMARK(FairnessOfBoosters)->Apply(EachBooster)->Iterations(1000)->Unit(benchmark::kMillisecond);

// From its level to its first round.
void BuildADuel(benchmark::State& state) {
  DuelGame game;
  for (auto _ : state) {
    Duel duel = game.duels->Begin(game.duels->MakeAnyPhrase(), game.duels->MakeSides(DifficultyType::Hard),
                                  std::make_shared<AveragePlayer>());
    state.PauseTiming();
    Duels::Close(duel);
    state.ResumeTiming();
  }
}
BENCHMARK(BuildADuel)->Unit(benchmark::kMicrosecond);

// A letter of either side, right or wrong in turn.
void Move(benchmark::State& state) {
  const auto side = static_cast<SessionType>(state.range(0));
  DuelGame game;
  std::optional<Duel> duel;
  bool isRight = false;
  for (auto _ : state) {
    state.PauseTiming();
    if (!duel || GetHiddenLettersAmount(duel->phrase->Level()->phrase) < 2) {
      if (duel) Duels::Close(*duel);
      duel = game.duels->Begin(game.duels->MakeAnyPhrase(), game.duels->MakeSides(DifficultyType::Hard), nullptr);
    }
    MoveActionData move;
    const PhraseLetterModel& selected = GetSelectedPhraseLetter(duel->phrase->Level()->phrase);
    isRight = !isRight;
    move.inputKey = isRight ? selected.alphabetLetter->letter : selected.alphabetLetter->letter == u'x' ? u'y' : u'x';
    move.selectedLetterIndex = selected.index;
    state.ResumeTiming();
    duel->sessions[side]->ExecuteTurnStepAsync(move, {}).Forget();
  }
  Duels::Close(*duel);
}
BENCHMARK(Move)->Name("MoveInADuel")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game
