#include "game/outside/NotificationModule/Feature/GameNotificationManager.h"

#include "engine/data/Log.h"

namespace game {

Task<> GameNotificationManager::InitializeAsync(std::string appId, bool shouldAskForPermission,
                                                CancellationToken token) {
  _service.Start(appId);
  _service.ClearTray();
  _arriving = _service.Arriving.Subscribe([](engine::IPush::Message& message) { message.isShown = false; });
  if (shouldAskForPermission && _service.GetState().canAsk) co_await _service.AskPermission(true);
  engine::ThrowIfCancelled(token);
  _isInitialized = true;
  const engine::IPush::State state = _service.GetState();
  Log::Info("Initialization end\npermission: {}\nopted in: {}\nsubscription: {}\ncan ask: {}", state.isPermitted,
            state.isSubscribed, state.subscriptionId, state.canAsk);
}

}  // namespace game
