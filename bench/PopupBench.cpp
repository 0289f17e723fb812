#include <ctime>

#include "bench/LobbyGame.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"

namespace game {
namespace {

// What the main thread has computed, whatever else the machine does.
double Seconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

// The longest frame while a popup opens: that is where the game would stutter. It holds the making of the popup's
// pictures, but not the painting of the screen. "all" is what the first second takes.
void OpeningPopup(benchmark::State& state, const Route& route) {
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
      const double start = Seconds();
      if (frame == 0) navigation.Navigate(route, {{kLevelParameter, level}}).Forget();
      game.Step();
      const double seconds = Seconds() - start;
      longest = std::max(longest, seconds);
      all += seconds;
    }
    state.SetIterationTime(longest);
    if (!navigation.TryToClose(route)) state.SkipWithError("It does not open.");
    Loop::RunFor(2);
  }
  state.counters["all"] = benchmark::Counter(all * 1000, benchmark::Counter::kAvgIterations);
}

void Measure(const char* name, const Route& route) {
  benchmark::RegisterBenchmark(name, OpeningPopup, route)
      ->Unit(benchmark::kMillisecond)
      ->UseManualTime()
      ->Iterations(20);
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
