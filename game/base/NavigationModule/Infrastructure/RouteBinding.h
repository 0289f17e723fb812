#pragma once

#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Makes a screen reachable: every opening of the route gets a new presenter of this class. `place` is the module that
// has the screen, or a container.
template <class Presenter, class Place>
void BindScreen(Place& place, const Route& route) {
  if constexpr (std::is_same_v<Place, Module>)
    place.template Share<INavigationRoutePresenter>().template To<Presenter>().AsTransient().WithId(route);
  else
    place.template Bind<INavigationRoutePresenter>().template To<Presenter>().AsTransient().WithId(route);
}
template <class Presenter, class Place, class Answer>
void BindScreen(Place& place, const AnsweringRoute<Answer>& route) {
  static_assert(std::is_same_v<typename Presenter::AnswerType, Answer>, "callers wait for an answer of another type");
  BindScreen<Presenter>(place, static_cast<const Route&>(route));
}

}  // namespace game
