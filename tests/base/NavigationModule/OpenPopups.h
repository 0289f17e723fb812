#pragma once

#include <list>

#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Opens nothing; each popup waits until the test closes it, or its token ends.
struct OpenPopups final : INavigation {
  struct Popup {
    Route route;
    RouteParameters parameters;
    engine::CompletionSource<> closed;
  };

  Event<const Route&>& OnOpenWindowHandler() override { return opened; }
  Event<const Route&>& OnCloseWindowHandler() override { return closed; }
  std::string GetPreviousWindow() const override { return ""; }
  std::optional<Route> GetCurrentWindow() const override { return std::nullopt; }
  bool IsLobbyInSight() const override { return true; }
  bool IsOpen(const Route&) const override { return false; }
  Task<bool> Navigate(Route, NavigationOptions, CancellationToken) override { return CompletedTask(true); }
  void Closed(INavigationRoutePresenter&, std::any) override {}
  bool TryToClose(const Route&) override { return true; }
  Task<End> Run(Route route, NavigationOptions options, CancellationToken token) override {
    popups.push_back({route, std::move(options.parameters), {}});
    auto closing = popups.back().closed.Wait(std::move(token));
    co_await closing;
    co_return End(true);
  }

  Event<const Route&> opened, closed;
  std::list<Popup> popups;
};

}  // namespace game
