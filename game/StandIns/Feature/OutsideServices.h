#pragma once

#include "engine/platform/AppAnalyticsStandIn.h"
#include "engine/platform/PushStandIn.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellStateHandler.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugPanelProvider.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/ISessionIdAnalytics.h"
#include "game/outside/NotificationModule/Infrastructure/INotificationManager.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdvertisement.h"

// What the game has of the outside services until their modules are there: just enough to start them.
namespace game::stand_ins {

struct AppAnalytics final : engine::Object, IFirebaseAnalyticsAdapter {
  explicit AppAnalytics(engine::IAppAnalytics& service) : service(service) {}
  bool IsInitialized() const override { return isInitialized; }
  engine::Task<> Initialize(std::string userId) override {
    const std::string status = co_await service.CheckDependencies();
    isInitialized = status == "Available";
    if (isInitialized) service.SetUserId(userId);
  }
  void LogEvent(const std::string& name) override {
    if (isInitialized) service.SendEvent(name, {});
  }
  engine::IAppAnalytics& service;
  bool isInitialized = false;
};

struct Notifications final : engine::Object, INotificationManager {
  explicit Notifications(engine::IPush& service) : service(service) {}
  engine::Task<> InitializeAsync(std::string appId, bool shouldAskForPermission, engine::CancellationToken) override {
    service.Start(appId);
    service.ClearTray();
    if (shouldAskForPermission && service.GetState().canAsk) co_await service.AskPermission(true);
  }
  void SetUserId(const std::string& userId) override { service.Login(userId); }
  engine::IPush& service;
};

struct SessionNumber final : ISessionIdAnalytics {
  void OnAmplitudeInitialized() override {}
};

struct DoNotSell final : IDoNotSellFlagProvider, IDoNotSellStateHandler {
  void Initialize() override {}
  std::optional<bool> GetDoNotSellFlag() const override { return std::nullopt; }
};

struct Advertising final : IAdvertisement {
  void Initialize(const std::vector<std::string>&, bool) override {}
};

struct DebugPanel final : IDebugPanelProvider {
  bool IsInitialized() const override { return false; }
  void InitDebugPanel() override {}
  engine::Task<> SetCheats(engine::CancellationToken) override { return engine::CompletedTask(); }
};

}  // namespace game::stand_ins
