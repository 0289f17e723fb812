#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Base of the logic of every screen. Opening ends when AfterInit does; closing runs the hooks below in their order. The
// logic of a popup stands on Popup.
class NavigationRoutePresenter : public Object, public virtual INavigationRoutePresenter {
 public:
  using AnswerType = void;  // what its callers can wait for

  Task<> Open(game::Route route, game::RouteParameters parameters, game::PopupLayer popupLayer, INavigation& navigation,
              CancellationToken token) final;
  // Starts closing and returns at once. Only the first call counts.
  void Close() final { CloseWith({}); }
  bool IsClosing() const final { return _isClosing; }

 protected:
  // Prepares and shows the screen. Waiting for the player runs as a task of its own, which ends by closing.
  virtual Task<> AfterInit() { return CompletedTask(); }
  virtual Task<> AfterInit(CancellationToken token);
  // Goes on while the screen still can be seen.
  virtual Task<> BeforeClose() { return CompletedTask(); }
  // Lets go of everything that opening took, also where that failed halfway.
  virtual Task<> OnClose() { return CompletedTask(); }
  virtual Task<> AfterClose() { return CompletedTask(); }

  // The answer goes to whoever waits for the screen.
  void CloseWith(std::any answer) { CloseAsync(std::move(answer)).Forget(); }

  // What the caller gave, or the default.
  template <class T>
  T Parameter(const RouteParameter<T>& parameter, std::type_identity_t<T> defaultValue = {}) const {
    return _parameters.Get(parameter, std::move(defaultValue));
  }

  const game::Route& Route() const { return *_route; }
  game::PopupLayer PopupLayer() const { return _popupLayer; }
  INavigation& Navigation() const { return *_navigation; }

 private:
  Task<> CloseAsync(std::any answer);
  // A screen whose hook fails must still go away, or its route could never be opened again.
  Task<> RunGuarded(Task<> (NavigationRoutePresenter::*hook)());

  std::optional<game::Route> _route;
  game::RouteParameters _parameters;
  game::PopupLayer _popupLayer = game::PopupLayer::Normal;
  INavigation* _navigation = nullptr;
  bool _isClosing = false;
};

}  // namespace game
