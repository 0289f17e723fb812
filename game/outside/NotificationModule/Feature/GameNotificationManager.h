#pragma once

#include "engine/core/Container.h"
#include "engine/platform/IPush.h"
#include "game/outside/NotificationModule/Infrastructure/INotificationManager.h"

namespace game {

// Messages that arrive while the game is open are not shown.
class GameNotificationManager final : public Object, public INotificationManager, public engine::IDisposable {
 public:
  explicit GameNotificationManager(engine::IPush& service) : _service(service) {}

  bool IsInitialized() const override { return _isInitialized; }
  Task<> InitializeAsync(std::string appId, bool shouldAskForPermission, CancellationToken token) override;
  void SendTag(const std::string& tagName, const std::string& value) override { _service.SetTag(tagName, value); }
  void SetUserId(const std::string& userId) override { _service.Login(userId); }
  void Dispose() override { _arriving.Unsubscribe(); }

 private:
  engine::IPush& _service;
  bool _isInitialized = false;
  Subscription _arriving;
};

}  // namespace game
