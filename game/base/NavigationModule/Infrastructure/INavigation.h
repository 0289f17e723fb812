#pragma once

#include "engine/core/Waits.h"
#include "game/base/NavigationModule/Infrastructure/NavigationOptions.h"
#include "game/base/NavigationModule/Infrastructure/Route.h"

namespace game {

class INavigation;

// The logic behind a route: opened once by the navigator, and closed by itself or at the navigator's wish.
class INavigationRoutePresenter {
 public:
  virtual ~INavigationRoutePresenter() = default;
  // Ends when the screen is ready, not when it closes.
  virtual engine::Task<> Open(Route route, RouteParameters parameters, PopupLayer popupLayer, INavigation& navigation,
                              engine::CancellationToken token) = 0;
  virtual void Close() = 0;
};

// A presenter that may be open several times at once.
class IMultiInstancePresenter : public virtual INavigationRoutePresenter {
 public:
  virtual std::string Guid() const = 0;
};

// Opens and closes all screens.
class INavigation {
 public:
  virtual ~INavigation() = default;

  // Raised when a screen has opened, and when it has closed.
  virtual engine::Event<const Route&>& OnOpenWindowHandler() = 0;
  virtual engine::Event<const Route&>& OnCloseWindowHandler() = 0;

  // The path of the screen below the newest; empty when there is none.
  virtual std::string GetPreviousWindow() const = 0;
  virtual std::optional<Route> GetCurrentWindow() const = 0;

  // Opens a screen and ends when it has opened. A route that is open already is refused.
  virtual engine::Task<std::shared_ptr<IMultiInstancePresenter>> NavigateTo(Route route, NavigationOptions options = {},
                                                                            engine::CancellationToken token = {}) = 0;
  // Opens a screen and ends when it has closed, with its response, which is empty if it gave none or did not open.
  virtual engine::Task<std::any> NavigateToAndWaitForResponse(Route route, NavigationOptions options = {},
                                                              engine::CancellationToken token = {}) = 0;

  engine::Task<> NavigateToAndWaitForClose(Route route, NavigationOptions options = {},
                                           engine::CancellationToken token = {});
  template <class T>
  engine::Task<T> NavigateToAndWaitForClose(Route route, NavigationOptions options = {},
                                            engine::CancellationToken token = {}) {
    return ResponseAs<T>(NavigateToAndWaitForResponse(std::move(route), std::move(options), std::move(token)));
  }

  // The same with the options one by one.
  engine::Task<> Navigate(Route route, RouteParameters parameters = {}, bool releaseMemory = true,
                          PopupLayer popupLayer = PopupLayer::Normal, bool dontDestroyOnSceneLoad = false);
  engine::Task<> NavigateAndWaitForClose(Route route, RouteParameters parameters = {}, bool releaseMemory = true,
                                         PopupLayer popupLayer = PopupLayer::Normal,
                                         bool dontDestroyOnSceneLoad = false) {
    return NavigateToAndWaitForClose(std::move(route),
                                     {std::move(parameters), releaseMemory, popupLayer, dontDestroyOnSceneLoad});
  }
  template <class T>
  engine::Task<T> NavigateAndWaitForClose(Route route, RouteParameters parameters = {}, bool releaseMemory = true,
                                          PopupLayer popupLayer = PopupLayer::Normal,
                                          bool dontDestroyOnSceneLoad = false) {
    return NavigateToAndWaitForClose<T>(std::move(route),
                                        {std::move(parameters), releaseMemory, popupLayer, dontDestroyOnSceneLoad});
  }

  // How a presenter reports that it has closed.
  virtual void Closed(INavigationRoutePresenter& presenter, std::any response = {}) = 0;
  // Asks a screen to close, without waiting for it; false when it is not there.
  virtual bool TryToClose(const Route& route) = 0;
  virtual bool TryToClose(IMultiInstancePresenter* presenter) = 0;

 private:
  template <class T>
  static engine::Task<T> ResponseAs(engine::Task<std::any> opening) {
    std::any response = co_await opening;
    if constexpr (std::is_same_v<T, std::any>) {
      co_return response;
    } else {
      if (!response.has_value()) co_return T{};
      co_return std::any_cast<T>(std::move(response));
    }
  }
};

// As NavigateToAndWaitForClose, but a cancellation also closes the screen.
engine::Task<> NavigateAndAutoCloseOnCancel(INavigation& navigation, Route route, NavigationOptions options = {},
                                            engine::CancellationToken token = {});
template <class T>
engine::Task<T> NavigateAndAutoCloseOnCancel(INavigation& navigation, Route route, NavigationOptions options = {},
                                             engine::CancellationToken token = {}) {
  try {
    T response = co_await navigation.NavigateToAndWaitForClose<T>(route, std::move(options), std::move(token));
    co_return response;
  } catch (const engine::OperationCanceledException&) {
    navigation.TryToClose(route);
    throw;
  }
}

}  // namespace game
