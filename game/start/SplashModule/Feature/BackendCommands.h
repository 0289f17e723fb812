#pragma once

#include "engine/platform/IAttribution.h"
#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneUserProperties.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/player/UserProfile/Infrastructure/IAttributionWrapper.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Logs in, however long that takes. The login repeats itself; a popup tells the player of the first failure, and of a
// later one only when that popup was closed meanwhile. It goes as soon as the login succeeds.
class ZephraneInitializeCommand final : public Object, public ICommand {
 public:
  ZephraneInitializeCommand(IZephraneAuthManager& authManager, IInternetConnectionChecker& internetConnectionChecker,
                            INavigation& navigation, IUserProfile& userProfile, IAnalytics& analytics,
                            IAppsFlyerAnalytics& appsFlyerAnalytics)
      : _authManager(authManager),
        _internetConnectionChecker(internetConnectionChecker),
        _navigation(navigation),
        _userProfile(userProfile),
        _analytics(analytics),
        _appsFlyerAnalytics(appsFlyerAnalytics) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  void OnAuthSuccess();
  Task<> OnAuthFailed(std::exception_ptr failure, CancellationToken token);
  void SendAnalytics();

  IZephraneAuthManager& _authManager;
  IInternetConnectionChecker& _internetConnectionChecker;
  INavigation& _navigation;
  IUserProfile& _userProfile;
  IAnalytics& _analytics;
  IAppsFlyerAnalytics& _appsFlyerAnalytics;
  bool _isInitialized = false;
  bool _isOpenErrorPopup = false;
  bool _isFailedProcessing = false;
};

// Selects the backend's inventory, which then loads in the background.
class InitializeInventoryCommand final : public Object, public ICommand {
 public:
  explicit InitializeInventoryCommand(IInventoryProvider& inventoryProvider) : _inventoryProvider(inventoryProvider) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  static Task<> Load(IInventory& inventory, CancellationToken token);

  IInventoryProvider& _inventoryProvider;
};

class WaitInventoryInitializedCommand final : public ICommand {
 public:
  explicit WaitInventoryInitializedCommand(IInventoryProvider& inventoryProvider)
      : _inventoryProvider(inventoryProvider) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  IInventoryProvider& _inventoryProvider;
};

// Tells the backend which campaign brought the player, as soon as that is known.
class UpdateAttributionInfoCommand final : public Object, public ICommand {
 public:
  UpdateAttributionInfoCommand(IAttributionWrapper& attribution, engine::IAttribution& attributionService,
                               IZephraneUserProperties& userProperties)
      : _attribution(attribution), _attributionService(attributionService), _userProperties(userProperties) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  Task<> Send(IAttributionWrapper::ConversionData data);

  IAttributionWrapper& _attribution;
  engine::IAttribution& _attributionService;
  IZephraneUserProperties& _userProperties;
  Subscription _dataReceived;
};

// Deletes the player's records on this device where the backend asks for it; the profile is read afterwards.
class ServerNotificationCommand final : public ICommand {
 public:
  ServerNotificationCommand(IZephraneAuthManager& authManager, IServerNotificationsProcessor& notificationsProcessor)
      : _authManager(authManager), _notificationsProcessor(notificationsProcessor) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  IZephraneAuthManager& _authManager;
  IServerNotificationsProcessor& _notificationsProcessor;
};

// Tells the backend to forget notifications that were carried out. Nobody waits for its answer.
void DeleteNotifications(IServerNotificationsProcessor& processor, const std::vector<std::string>& ids,
                         CancellationToken token = {});

}  // namespace game
