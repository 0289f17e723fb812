/*
 * Runs the life of a routed screen: Open stores its arguments and awaits AfterInit, and CloseAsync
 * awaits the closing hooks and reports the response to navigation.
 */
#include "game/NavigationModule/Infrastructure/NavigationRoutePresenter.h"

#include "engine/data/Log.h"

namespace game {

using engine::Task;

namespace {

// A screen whose hook fails must still go away, or its route could never be opened again.
Task<> Guarded(Task<> hook) {
  try {
    co_await hook;
  } catch (const std::exception& exception) {
    engine::Log::Exception(exception);
  }
}

}  // namespace

Task<> NavigationRoutePresenter::Open(game::Route route, game::RouteParameters parameters, game::PopupLayer popupLayer,
                                      INavigation& navigation, engine::CancellationToken token) {
  _route = std::move(route);
  _parameters = std::move(parameters);
  _popupLayer = popupLayer;
  _navigation = &navigation;
  std::exception_ptr failure;
  try {
    co_await AfterInit(std::move(token));
  } catch (...) {
    // A catch block cannot contain co_await, so the exception is kept until OnClose has been
    // awaited below.
    failure = std::current_exception();
  }
  if (!failure) co_return;
  co_await Guarded(OnClose());
  std::rethrow_exception(failure);
}

Task<> NavigationRoutePresenter::AfterInit(engine::CancellationToken) { return AfterInit(); }

Task<> NavigationRoutePresenter::CloseAsync(std::any response) {
  // Repeated calls return at once, without waiting for the first, so the hooks run once.
  if (std::exchange(_isClosing, true)) co_return;
  co_await Guarded(BeforeClose());
  co_await Guarded(OnClose());
  // Reached even if a guarded hook failed with a standard exception. AfterClose is not guarded, so
  // its exception goes to the caller.
  _navigation->Closed(*this, std::move(response));
  co_await AfterClose();
}

}  // namespace game
