#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

using engine::CancellationToken;
using engine::Task;

namespace {

template <class T>
Task<> WithoutResult(Task<T> task) {
  co_await task;
}

}  // namespace

Task<> INavigation::NavigateToAndWaitForClose(Route route, NavigationOptions options, CancellationToken token) {
  return WithoutResult(NavigateToAndWaitForResponse(std::move(route), std::move(options), std::move(token)));
}

Task<> INavigation::Navigate(Route route, RouteParameters parameters, bool releaseMemory, PopupLayer popupLayer,
                             bool dontDestroyOnSceneLoad) {
  return WithoutResult(
      NavigateTo(std::move(route), {std::move(parameters), releaseMemory, popupLayer, dontDestroyOnSceneLoad}));
}

Task<> NavigateAndAutoCloseOnCancel(INavigation& navigation, Route route, NavigationOptions options,
                                    CancellationToken token) {
  co_await NavigateAndAutoCloseOnCancel<std::any>(navigation, std::move(route), std::move(options), std::move(token));
}

}  // namespace game
