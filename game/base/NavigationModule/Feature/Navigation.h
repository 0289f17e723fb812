#pragma once

#include "engine/core/Container.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Keeps the presenters that are there and the history of those that have opened.
class Navigation final : public Object, public INavigation, public engine::IDisposable {
 public:
  explicit Navigation(engine::Container& container) : _container(container) {}

  Event<const Route&>& OnOpenWindowHandler() override { return _opened; }
  Event<const Route&>& OnCloseWindowHandler() override { return _closed; }
  std::string GetPreviousWindow() const override;
  std::optional<Route> GetCurrentWindow() const override;
  bool IsLobbyInSight() const override;
  bool IsOpen(const Route& route) const override { return FindLive(route) != nullptr; }
  Task<bool> Navigate(Route route, NavigationOptions options, CancellationToken token) override;
  void Closed(INavigationRoutePresenter& presenter, std::any answer) override;
  bool TryToClose(const Route& route) override;
  // Lets go of all screens while the services that they use are still there.
  void Dispose() override;

 protected:
  Task<End> Run(Route route, NavigationOptions options, CancellationToken token) override;

 private:
  // One opening of one route.
  struct Screen {
    Route route;
    NavigationOptions options;
    engine::CompletionSource<End> end;  // completed however the opening ends
    std::shared_ptr<INavigationRoutePresenter> presenter;
  };
  using Screens = std::vector<std::shared_ptr<Screen>>;

  // Yields whether the screen is there; only a cancellation is passed on.
  Task<bool> OpenScreen(std::shared_ptr<Screen> screen, CancellationToken token);
  // Whoever waits for a screen that was refused waits for the end of the one that is there already.
  static Task<> ShareEnd(std::shared_ptr<Screen> live, std::shared_ptr<Screen> refused);
  // Where the last screen of this route is still hiding, ends when that is done.
  Task<> WaitForClosing(Route route, CancellationToken token);
  Task<> ShowScreen(std::shared_ptr<Screen> screen, CancellationToken token);
  std::shared_ptr<Screen> FindLive(const Route& route) const;
  bool IsLive(const std::shared_ptr<Screen>& screen) const;
  void CloseAll();
  Task<> ReleaseMemoryAsync();

  engine::Container& _container;
  Screens _spawned;  // in the order of their creation, those still opening included
  Screens _history;  // in the order in which they had opened
  Event<const Route&> _opened;
  Event<const Route&> _closed;
};

}  // namespace game
