/*
 * Sets up the game's tournament module between a backend and a navigation that the test controls.
 * Start makes a new container under the project and binds the fixture's own objects into it, so
 * the backend's state and the project outlast each game, as they would outlast a real one. Join,
 * Win and ShowResult then act as the game does, and Model, Cache, Board and the navigation tell
 * what came of it. Start has to come before them, since they all ask the current container.
 */
#pragma once

#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/Tournament/Feature/TournamentGlobalInstaller.h"
#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentEndHandlerProcess.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "tests/GameModules.h"
#include "tests/events/Tournament/ScriptedBackend.h"

namespace game {

// Opens nothing, and tells that it did.
struct ScriptedNavigation final : INavigation {
  Event<const Route&> opened, closed;
  std::optional<TournamentEndPopupData> result;  // that the player looks at
  // Joins the two halves of a popup: Run waits for it and CloseResult fulfils it.
  engine::CompletionSource<End> end;
  int results = 0;
  bool isLobbyInSight = true;

  void CloseResult() {
    result.reset();
    closed.Raise(NavigationRoutes::TournamentEndPopup);
    // A new source is in place before the old one is fulfilled, so a popup opened in response
    // waits for its own closing.
    std::exchange(end, {}).SetResult(End(true));
  }

  Event<const Route&>& OnOpenWindowHandler() override { return opened; }
  Event<const Route&>& OnCloseWindowHandler() override { return closed; }
  std::string GetPreviousWindow() const override { return {}; }
  std::optional<Route> GetCurrentWindow() const override { return {}; }
  bool IsLobbyInSight() const override { return isLobbyInSight; }
  bool IsOpen(const Route&) const override { return false; }
  Task<bool> Navigate(Route, NavigationOptions, CancellationToken) override { return CompletedTask(true); }
  void Closed(INavigationRoutePresenter&, std::any) override {}
  bool TryToClose(const Route&) override { return false; }

 protected:
  Task<End> Run(Route route, NavigationOptions options, CancellationToken token) override {
    // Set before the event is raised, so whoever hears of the popup finds its data here.
    result = options.parameters.Get(kTournamentEndPopupDataParameter);
    // Counts popups over all starts, for End doesn't set it back.
    ++results;
    opened.Raise(route);
    return end.Wait(token);
  }
};

// The tournament as the game has it, between a backend and a navigation of the test's own.
class TournamentTest : public GameModules {
 protected:
  TournamentTest() {
    engine::Clock::Set(engine::Clock::UtcNow());
    Configure("ZephraneSettings", R"({"tournamentVariationName": "default"})");
    // Enough to join: with ten completed levels a Join leaves the tournament waiting.
    SetCompletedLevels(11);
  }
  ~TournamentTest() override {
    End();
    Loop::Shutdown();  // while the services are there
  }

  void SetCompletedLevels(int count) { project.Resolve<ILevelProgressManager>().SetTotalCompletedLevels(count); }

  // As the game does; a second call is a new start.
  void Start() {
    // Makes sure that two games never run side by side on the same backend and navigation.
    End();
    _game = _games.emplace_back(project.CreateChild());
    _game->Bind<IZephraneTournamentService, IInternetConnectionChecker>().ToInstance(backend);
    _game->Bind<INavigation>().ToInstance(navigation);
    _game->Bind<IGlobalStateManager>().ToInstance(states);
    _game->Install<TournamentGlobalInstaller>();
    _game->Initialize();
    content::OffersItem row;
    row.set_id("TournamentOffer");
    row.set_level(11);
    Service<ITournamentOfferService>().Initialize(Service<IOfferDataService>().CreateOfferModel(row));
    // Lets the work that the start has set off run. With a backend that answers at once the state
    // can be checked right after Start.
    Loop::Step();
  }
  // As if the game were killed.
  void End() {
    if (_game) _game->Dispose();
    _game.reset();
    // Whoever waited for the popup waits on the old source and never hears that it was closed, as
    // when the game is killed.
    navigation.end = {};
    navigation.result.reset();
  }

  template <class T>
  T& Service() {
    return _game->Resolve<T>();
  }
  ITournamentSessionModel& Model() { return Service<ITournamentSessionModel>(); }
  ITournamentCacheProvider& Cache() { return Service<ITournamentCacheProvider>(); }
  // The leaderboard as text: "Ada 10, Me 7, Ben 2".
  std::string Board() {
    std::string board;
    // Keeps the order of the model, so a comparison with this text also checks the sorting.
    for (const LeaderboardPlayer& player : Model().Leaderboard())
      board += (board.empty() ? "" : ", ") + player.name + ' ' + std::to_string(player.score.trophiesCount);
    return board;
  }

  void Join() {
    _game->ResolveShared<ITournamentInGameService>()->TryJoinTournamentAsync(true).Forget();
    // One step is enough only while the backend answers without delay.
    Loop::Step();
  }
  // The snapshot is null when the win no longer counts, as after the end of the tournament.
  std::shared_ptr<const LeaderboardSnapshot> Win(bool isWin = true) {
    return _game->ResolveShared<ITournamentInGameService>()->UpdateTournamentState(isWin);
  }
  // Finishes no sooner than the popup is closed, so tests let it go with Forget and look at
  // navigation.result.
  Task<> ShowResult(CancellationToken token = {}) {
    return Service<ITournamentEndHandlerProcess>().TryRunRewardGiveSequence(std::move(token));
  }
  static void PassTime(TimeSpan time) {
    engine::Clock::Set(engine::Clock::UtcNow() + time);
    // The game notices the new time only while the loop runs. A negative time sets the clock back.
    Loop::RunFor(1.1);
  }

  // Declared before the containers and so destroyed after them, because the containers hold
  // bindings to these three.
  ScriptedBackend backend;
  ScriptedNavigation navigation;
  GlobalStateManager states;

 private:
  std::shared_ptr<engine::Container> _game;
  std::vector<std::shared_ptr<engine::Container>> _games;  // what waits in them ends with the test
};

}  // namespace game
