#pragma once

#include "engine/platform/IPurchases.h"
#include "game/base/LogServiceModule/Infrastructure/ILogService.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IPurchaseService.h"

namespace game {

class GamingServices final : public Object, public IGamingServices {
 public:
  GamingServices(engine::IPurchases& purchases, ILogService& logService)
      : _purchases(purchases), _logService(logService) {}

  Task<> Initialize() override {
    try {
      co_await _purchases.StartGamingServices();
      _logService.Log("[IAP] The gaming services have started");
    } catch (const std::exception& exception) {
      _logService.LogException(exception);
    }
  }

 private:
  engine::IPurchases& _purchases;
  ILogService& _logService;
};

}  // namespace game
