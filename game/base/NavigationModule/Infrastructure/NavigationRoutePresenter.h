#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Base of the logic of every screen. Opening ends when AfterInit does; closing runs the hooks below in their order.
class NavigationRoutePresenter : public engine::Object, public virtual INavigationRoutePresenter {
 public:
  engine::Task<> Open(game::Route route, game::RouteParameters parameters, game::PopupLayer popupLayer,
                      INavigation& navigation, engine::CancellationToken token) final;
  // Both start closing and return at once; the response goes to whoever waits for the screen. Only the first call
  // counts.
  void Close() final { CloseAsync({}).Forget(); }
  void Close(std::any response) { CloseAsync(std::move(response)).Forget(); }

 protected:
  // Prepares and shows the screen. Waiting for the player runs as a task of its own, which ends by closing.
  virtual engine::Task<> AfterInit() { return engine::CompletedTask(); }
  virtual engine::Task<> AfterInit(engine::CancellationToken token);
  virtual engine::Task<> BeforeClose() { return engine::CompletedTask(); }
  virtual engine::Task<> OnClose() { return engine::CompletedTask(); }
  virtual engine::Task<> AfterClose() { return engine::CompletedTask(); }

  engine::Task<> CloseAsync(std::any response);

  // What the caller gave under this key, or the default.
  template <class T>
  T GetRouteParameter(const std::string& parameterId, T defaultValue = {}) const {
    const auto found = _parameters.find(parameterId);
    return found == _parameters.end() ? defaultValue : std::any_cast<T>(found->second);
  }
  game::RouteParameters& GetAllRouteParameters() { return _parameters; }

  bool IsClosing() const { return _isClosing; }
  const game::Route& Route() const { return *_route; }
  game::PopupLayer PopupLayer() const { return _popupLayer; }
  INavigation& Navigation() const { return *_navigation; }
  const std::string& CurrentWindowName() const { return _route->Path(); }
  std::string PreviousWindowName() const { return _navigation->GetPreviousWindow(); }

 private:
  // A screen whose hook fails must still go away, or its route could never be opened again.
  engine::Task<> RunGuarded(engine::Task<> (NavigationRoutePresenter::*hook)());

  std::optional<game::Route> _route;
  game::RouteParameters _parameters;
  game::PopupLayer _popupLayer = game::PopupLayer::Normal;
  INavigation* _navigation = nullptr;
  bool _isClosing = false;
};

}  // namespace game
