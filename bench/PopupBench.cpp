/*
 * Measures frames of the whole game: while a popup opens, while a row climbs in the tournament,
 * and while the lobby rests. Each benchmark runs a LobbyGame, takes the CPU time of the main
 * thread around its steps, and reports it by hand as the iteration time, so that preparing,
 * waiting and closing stay out of the result. The popups are registered from a table that gives
 * each a name, a route and, for some, a function that brings the game into the right state first.
 */
#include "bench/LobbyGame.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/events/Tournament/TournamentBed.h"

namespace game {
namespace {

// The longest frame while a popup opens for the first time after a start: that is where the game would stutter. It
// holds the making of the popup's pictures, but not the painting of the screen. "again" is the longest of the second
// opening, "painting" the longest painting of a frame.
void OpeningPopup(benchmark::State& state, const Route& route, void (*prepare)(LobbyGame&)) {
  LevelLocalizationConfig text;
  text.quoteShort = u"A seed asks time.";
  text.quoteFull = "A seed asks time before it can give you shade.";
  double again = 0, painting = 0;
  for (auto _ : state) {
    // A new game on each pass, because its destructor drops unused assets and font coverages; with
    // one game for all, just the first pass would open the popup cold.
    LobbyGame game(state);
    if (prepare) prepare(game);
    for (int frame = 0; frame < 60; ++frame) game.Step();  // the lobby has its pictures
    INavigation& navigation = game.Service<INavigation>();
    const auto level = game.Service<ILevelService>().CreateLevel(12, "seed", "en", false, text, CipherType::Numbers,
                                                                 LevelType::Basic, MechanicType::None);
    const auto open = [&] {
      double longest = 0;
      for (int frame = 0; frame < 60; ++frame) {
        const double start = Seconds();
        // Called after the clock is read, so whatever the navigation does at once belongs to the
        // first frame.
        if (frame == 0) navigation.Navigate(route, {{kLevelParameter, level}}).Forget();
        game.Step();
        const double drawn = Seconds();
        game.Paint();
        // If a frame starts at 1.000, is drawn at 1.012 and painted at 1.020, it offers 12 ms to
        // longest and 8 ms to painting.
        longest = std::max(longest, drawn - start);
        painting = std::max(painting, Seconds() - drawn);
      }
      // Closing doubles as the check that the popup was open; the two seconds after it let the
      // closing end before the popup is opened again.
      if (!navigation.TryToClose(route)) state.SkipWithError("It does not open.");
      Loop::RunFor(2);
      return longest;
    };
    // The order matters: the first opening is the cold one and gives the reported time, the second
    // finds what the first has loaded.
    state.SetIterationTime(open());
    again = std::max(again, open());
  }
  state.counters["again"] = again * 1000;
  state.counters["painting"] = painting * 1000;
}

void BeginTournament(LobbyGame& game) {
  game.Service<ITournamentSettingsProvider>().Initialize(ThreeTiers(), {}, 11);
  game.Service<ITournamentSessionModel>().Initialize(EventState::Active, FiftyPlayers(25));
}

// The longest frame while the player's row climbs past twenty others.
void ClimbingInTournament(benchmark::State& state) {
  // One game serves all iterations here, as opposed to OpeningPopup, so the popup is cold on the
  // first pass alone; its opening is not measured.
  LobbyGame game(state);
  BeginTournament(game);
  INavigation& navigation = game.Service<INavigation>();
  for (auto _ : state) {
    navigation.Navigate(NavigationRoutes::TournamentMainPopup, Climb(30, 10)).Forget();
    for (int frame = 0; frame < 60; ++frame) game.Step();  // it opens
    double longest = 0;
    for (int frame = 0; frame < 150; ++frame) {
      const double start = Seconds();
      game.Step();
      longest = std::max(longest, Seconds() - start);
    }
    Loop::RunFor(3);
    state.SetIterationTime(longest);
  }
}

// What a second costs in a lobby that nobody touches, with the banner and all clocks running. A window that rests shows
// every other frame.
void RestingInLobby(benchmark::State& state) {
  LobbyGame game(state);
  game.Service<ILevelProgressManager>().SetTotalCompletedLevels(7);
  game.Service<INoAdsTemporaryOfferService>().SetSpecialOfferTime(24 * 60 * 60);
  // Comes after the level count and the offer are set, so the lobby is entered with both in place.
  game.Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene, {}).Forget();
  Loop::RunFor(5);
  if (!game.Service<IGameplayAdManager>().IsAdBannerShown()) state.SkipWithError("There is no banner.");
  for (auto _ : state) {
    const double start = Seconds();
    for (int frame = 0; frame < 30; ++frame) game.Step();
    state.SetIterationTime(Seconds() - start);
  }
}
BENCHMARK(RestingInLobby)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(20);

// The store opens with the third level.
void StockStore(LobbyGame& game) {
  ILevelProgressManager& journey = game.Service<ILevelProgressManager>();
  journey.SetTotalCompletedLevels(2);
  // Raised by hand so that those who listen for a finished level hear of it; the total stands at 2
  // by then, which makes the third level the next.
  journey.LevelCompleted.Raise("en", 2);
  Loop::RunUntil([&game] { return game.Service<IStoreService>().Available().Value(); });
}

// A story has begun, and its pictures are there.
void BeginStory(LobbyGame& game) {
  IStoryEventService& story = game.Service<IStoryEventService>();
  game.Service<ILevelProgressManager>().SetTotalCompletedLevels(12);
  // The steps build on each other: the event is activated, its resources are requested, and
  // StartEvent comes after the wait for the state that says it is ready.
  story.TryActivateNextAvailableEvent();
  Loop::RunFor(1);
  story.TryPreloadResourcesAsync({}).Forget();
  Loop::RunUntil([&story] { return story.State().Value() == StoryEventState::EventReadyToStart; });
  story.StartEvent();
}

void Measure(const char* name, const Route& route, void (*prepare)(LobbyGame&) = nullptr) {
  benchmark::RegisterBenchmark(name, OpeningPopup, route, prepare)
      ->Unit(benchmark::kMillisecond)
      ->UseManualTime()
      ->Iterations(5);
}

// The constant is there for its initialiser, which runs before main and so registers the popups
// before the benchmarks are run.
[[maybe_unused]] const bool areRegistered = [] {
  Measure("OpeningStore", NavigationRoutes::StorePopup, StockStore);
  Measure("OpeningCalendar", NavigationRoutes::DailyChallengeCalendarPopup);
  Measure("OpeningProfile", NavigationRoutes::ProfilePopup);
  Measure("OpeningWin", NavigationRoutes::WinPopup);
  Measure("OpeningLose", NavigationRoutes::LosePopup);
  Measure("OpeningPause", NavigationRoutes::GameplaySettingsPopup);
  Measure("OpeningStoppedDuel", NavigationRoutes::DuelEarlyTerminationPopup);
  Measure("OpeningBoostersOfDuel", NavigationRoutes::BoostersSelectionPopup);
  Measure("OpeningWelcomeToDuels", NavigationRoutes::MultiplayerWelcomePopup);
  Measure("OpeningPauseOfDuel", NavigationRoutes::GameplayMultiplayerSettingsPopup);
  Measure("OpeningTournament", NavigationRoutes::TournamentMainPopup, BeginTournament);
  Measure("OpeningStoryAlbum", NavigationRoutes::StoryEventPopup, BeginStory);
  Measure("OpeningNoAds", NavigationRoutes::NoAdsPurchaseProposalPopup);
  Measure("OpeningNoAdsSpecialOffer", NavigationRoutes::NoAdsTemporarySpecialOfferPurchaseProposalPopup);
  Measure("OpeningAdBreak", NavigationRoutes::AdBreakGameplayPopup);
  return true;
}();
BENCHMARK(ClimbingInTournament)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(10);

}  // namespace
}  // namespace game
