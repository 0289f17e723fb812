#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Makes a screen reachable: every opening of the route gets a new presenter of this class from its module's container.
template <class Presenter>
void BindRoute(engine::Container& container, const Route& route,
               std::function<engine::Container&(engine::Container&)> subContainerGetter) {
  const auto make = [subContainerGetter](engine::Container& requester) -> std::shared_ptr<INavigationRoutePresenter> {
    return subContainerGetter(requester).ResolveShared<Presenter>();
  };
  container.Bind<INavigationRoutePresenter>().WithId(route).ToFactory(make).AsTransient();
}

}  // namespace game
