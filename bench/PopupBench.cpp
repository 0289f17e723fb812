#include <chrono>

#include "bench/LobbyGame.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"

namespace game {
namespace {

// The longest frame while a popup opens, up to the rasterising: that is where the game would stutter. "all" is what the
// whole opening takes.
void OpeningPopup(benchmark::State& state, const Route& route) {
  using std::chrono::steady_clock;
  LobbyGame game(state);
  INavigation& navigation = game.Service<INavigation>();
  LevelLocalizationConfig text;
  text.quoteShort = u"A seed asks time.";
  text.quoteFull = "A seed asks time before it can give you shade.";
  const auto level = game.Service<ILevelService>().CreateLevel(12, "seed", "en", false, text, CipherType::Numbers,
                                                               LevelType::Basic, MechanicType::None);
  double all = 0;
  for (auto _ : state) {
    double longest = 0;
    for (int frame = 0; frame < 60; ++frame) {
      const steady_clock::time_point start = steady_clock::now();
      if (frame == 0) navigation.Navigate(route, {{kLevelParameter, level}}).Forget();
      game.Step();
      const double seconds = std::chrono::duration<double>(steady_clock::now() - start).count();
      longest = std::max(longest, seconds);
      all += seconds;
    }
    state.SetIterationTime(longest);
    if (!navigation.TryToClose(route)) state.SkipWithError("It does not open.");
    engine::Loop::RunFor(2);
  }
  state.counters["all"] = benchmark::Counter(all * 1000, benchmark::Counter::kAvgIterations);
}

void Measure(const char* name, const Route& route) {
  benchmark::RegisterBenchmark(name, OpeningPopup, route)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(20);
}

[[maybe_unused]] const bool areRegistered = [] {
  Measure("OpeningStore", NavigationRoutes::StorePopup);
  Measure("OpeningCalendar", NavigationRoutes::DailyChallengeCalendarPopup);
  Measure("OpeningWin", NavigationRoutes::WinPopup);
  Measure("OpeningLose", NavigationRoutes::LosePopup);
  Measure("OpeningPause", NavigationRoutes::GameplaySettingsPopup);
  return true;
}();

}  // namespace
}  // namespace game
