#include "game/base/NavigationModule/Infrastructure/INavigation.h"

#include "engine/core/Waits.h"
#include "engine/widgets/Pointer.h"

namespace game {

bool INavigation::IsLobbyFree() const {
  return IsLobbyInSight() && _takenLobby.expired() && !engine::Pointer::IsDown();
}

std::shared_ptr<const void> INavigation::TakeLobby() {
  std::shared_ptr<const void> lobby = _takenLobby.lock();
  if (!lobby) _takenLobby = lobby = std::make_shared<char>();
  return lobby;
}

Task<> INavigation::UntilLobbyIsFree(CancellationToken token) {
  if (IsLobbyFree() && !token.stop_requested()) return CompletedTask();
  return engine::Until([this] { return IsLobbyFree(); }, std::move(token));
}

Task<> INavigation::WaitUntilFree(Route route, CancellationToken token) {
  if (!IsOpen(route)) return CompletedTask();
  return engine::Until([this, route] { return !IsOpen(route); }, std::move(token));
}

Task<bool> INavigation::NavigateAndWaitForClose(Route route, NavigationOptions options, CancellationToken token) {
  const End end = co_await Run(std::move(route), std::move(options), std::move(token));
  co_return end.wasThere;
}

Task<> NavigateAndAutoCloseOnCancel(INavigation& navigation, Route route, NavigationOptions options,
                                    CancellationToken token) {
  try {
    co_await navigation.NavigateAndWaitForClose(route, std::move(options), std::move(token));
  } catch (const engine::OperationCanceledException&) {
    navigation.TryToClose(route);
    throw;
  }
}

}  // namespace game
