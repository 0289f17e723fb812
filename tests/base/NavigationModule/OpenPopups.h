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

  engine::Event<const Route&>& OnOpenWindowHandler() override { return opened; }
  engine::Event<const Route&>& OnCloseWindowHandler() override { return closed; }
  std::string GetPreviousWindow() const override { return ""; }
  std::optional<Route> GetCurrentWindow() const override { return std::nullopt; }
  engine::Task<bool> Navigate(Route, NavigationOptions, engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
  void Closed(INavigationRoutePresenter&, std::any) override {}
  bool TryToClose(const Route&) override { return true; }
  engine::Task<End> Run(Route route, NavigationOptions options, engine::CancellationToken token) override {
    popups.push_back({route, std::move(options.parameters), {}});
    auto closing = popups.back().closed.Wait(std::move(token));
    co_await closing;
    co_return End(true);
  }

  engine::Event<const Route&> opened, closed;
  std::list<Popup> popups;
};

}  // namespace game
