#include "game/base/NavigationModule/Feature/Navigation.h"

#include "engine/data/Log.h"
#include "engine/templates/Assets.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

namespace {

constexpr double kSceneDelaySeconds = 0.003;  // lets the popups of the old scene begin to close

}  // namespace

Task<bool> Navigation::Navigate(Route route, NavigationOptions options, CancellationToken token) {
  engine::ThrowIfCancelled(token);
  auto screen = std::make_shared<Screen>(Screen{route, std::move(options), {}, nullptr});
  return OpenScreen(std::move(screen), std::move(token));
}

Task<INavigation::End> Navigation::Run(Route route, NavigationOptions options, CancellationToken token) {
  engine::ThrowIfCancelled(token);
  auto screen = std::make_shared<Screen>(Screen{route, std::move(options), {}, nullptr});
  auto end = screen->end.Wait(token);
  OpenScreen(std::move(screen), std::move(token)).Forget();
  return end;
}

Task<bool> Navigation::OpenScreen(std::shared_ptr<Screen> screen, CancellationToken token) {
  const Route& route = screen->route;
  try {
    engine::ThrowIfCancelled(token);
    if (route.IsScene()) {
      CloseAll();
      co_await engine::Delay(kSceneDelaySeconds, token);
    }
    co_await WaitForClosing(route, token);
    if (const std::shared_ptr<Screen> live = FindLive(route)) {
      Log::Error("{} already was opened! New spawning skipped.", route.ToString());
      ShareEnd(live, screen).Forget();
      co_return false;
    }
    screen->presenter = _container.ResolveShared<INavigationRoutePresenter>(route);
    _spawned.push_back(screen);
    co_await ShowScreen(screen, token);
    co_return true;
  } catch (const engine::OperationCanceledException&) {
    Log::Info("Navigation to {} was cancelled", route.Path());
    std::erase(_spawned, screen);
    screen->end.SetCancelled();
    throw;
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
  std::erase(_spawned, screen);
  screen->end.SetResult({});
  co_return false;
}

Task<> Navigation::WaitForClosing(Route route, CancellationToken token) {
  for (auto live = FindLive(route); live && live->presenter->IsClosing(); live = FindLive(route))
    co_await live->end.Wait(token);
}

Task<> Navigation::ShareEnd(std::shared_ptr<Screen> live, std::shared_ptr<Screen> refused) {
  End end;
  try {
    end = co_await live->end.Wait();
  } catch (const engine::OperationCanceledException&) {
    // Only the live screen's own opening was cancelled; whoever waits for the refused one goes on without an answer.
  }
  refused->end.SetResult(std::move(end));
}

Task<> Navigation::ShowScreen(std::shared_ptr<Screen> screen, CancellationToken token) {
  co_await screen->presenter->Open(screen->route, screen->options.parameters, screen->options.popupLayer, *this,
                                   std::move(token));
  if (!IsLive(screen)) co_return;  // it was quick, and has closed already
  _history.push_back(screen);
  Log::Info("#Navigation# [{}] {} opened!", screen->route.KindName(), screen->route.Path());
  _opened.Raise(screen->route);
}

std::shared_ptr<Navigation::Screen> Navigation::FindLive(const Route& route) const {
  const auto isSameRoute = [&](const auto& screen) { return screen->route == route; };
  return OrEmpty(FindIf(_spawned, isSameRoute));
}

bool Navigation::IsLive(const std::shared_ptr<Screen>& screen) const { return Contains(_spawned, screen); }

void Navigation::CloseAll() {
  const Screens history = std::exchange(_history, {});
  for (const auto& screen : history)
    if (screen->options.dontDestroyOnSceneLoad) _history.push_back(screen);
  for (auto screen = history.rbegin(); screen != history.rend(); ++screen)
    if (!(*screen)->options.dontDestroyOnSceneLoad) (*screen)->presenter->Close();
  // Popups that are still opening go too, or they would lie in the next scene.
  for (const auto& screen : Screens(_spawned))
    if (!screen->options.dontDestroyOnSceneLoad && !screen->route.IsScene()) screen->presenter->Close();
}

void Navigation::Closed(INavigationRoutePresenter& presenter, std::any answer) {
  const auto isPresenter = [&](const auto& screen) { return screen->presenter.get() == &presenter; };
  const auto found = std::find_if(_spawned.begin(), _spawned.end(), isPresenter);
  if (found == _spawned.end()) return;
  const std::shared_ptr<Screen> screen = *found;
  _spawned.erase(found);
  _closed.Raise(screen->route);
  screen->end.SetResult({true, std::move(answer)});
  std::erase(_history, screen);
  if (screen->options.releaseMemory) ReleaseMemoryAsync().Forget();
  Log::Info("#Navigation# [{}] {} closed!", screen->route.KindName(), screen->route.Path());
}

Task<> Navigation::ReleaseMemoryAsync() {
  co_await engine::NextFrame();  // then the closed view is gone too
  engine::Assets::UnloadUnused();
}

bool Navigation::TryToClose(const Route& route) {
  const std::shared_ptr<Screen> live = FindLive(route);
  if (live) live->presenter->Close();
  return live != nullptr;
}

std::string Navigation::GetPreviousWindow() const {
  if (_spawned.size() > 1) return _spawned[_spawned.size() - 2]->route.Path();
  Log::Info("No previous window available");
  return "";
}

std::optional<Route> Navigation::GetCurrentWindow() const {
  if (!_spawned.empty()) return _spawned.back()->route;
  Log::Info("List of spawnedPresenters is empty or null");
  return std::nullopt;
}

bool Navigation::IsLobbyInSight() const {
  // What was there before the lobby may lie over it, too: the cover of a change of scenes does, until it has gone.
  const auto isLobby = [](const auto& screen) {
    return screen->route == NavigationRoutes::LobbyScene || screen->route == NavigationRoutes::LobbyV2JourneyPopup;
  };
  return IsOpen(NavigationRoutes::LobbyV2JourneyPopup) && std::ranges::all_of(_spawned, isLobby);
}

void Navigation::Dispose() { const Screens ending[] = {std::exchange(_spawned, {}), std::exchange(_history, {})}; }

}  // namespace game
