#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"

#include "engine/data/Log.h"

namespace game {

Task<> NavigationRoutePresenter::Open(game::Route route, game::RouteParameters parameters, game::PopupLayer popupLayer,
                                      INavigation& navigation, CancellationToken token) {
  _route = std::move(route);
  _parameters = std::move(parameters);
  _popupLayer = popupLayer;
  _navigation = &navigation;
  std::exception_ptr failure;
  try {
    co_await AfterInit(std::move(token));
  } catch (...) {
    failure = std::current_exception();
  }
  if (!failure) co_return;
  co_await RunGuarded(&NavigationRoutePresenter::OnClose);
  std::rethrow_exception(failure);
}

Task<> NavigationRoutePresenter::AfterInit(CancellationToken) { return AfterInit(); }

Task<> NavigationRoutePresenter::CloseAsync(std::any answer) {
  if (std::exchange(_isClosing, true)) co_return;
  co_await RunGuarded(&NavigationRoutePresenter::BeforeClose);
  co_await RunGuarded(&NavigationRoutePresenter::OnClose);
  _navigation->Closed(*this, std::move(answer));
  co_await AfterClose();
}

Task<> NavigationRoutePresenter::RunGuarded(Task<> (NavigationRoutePresenter::*hook)()) {
  try {
    co_await (this->*hook)();
  } catch (const engine::OperationCanceledException&) {  // the game ends
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
}

}  // namespace game
