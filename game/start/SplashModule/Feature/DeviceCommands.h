#pragma once

#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellFlagProvider.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellStateHandler.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugPanelProvider.h"
#include "game/outside/NotificationModule/Infrastructure/INotificationManager.h"
#include "game/player/UserProfile/Infrastructure/IUserIdProvider.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdvertisement.h"
#include "game/start/SplashModule/Feature/OutsideServicesSettings.h"

namespace game {

class AdvertisementInitializeCommand final : public ICommand {
 public:
  AdvertisementInitializeCommand(IDoNotSellFlagProvider& doNotSellFlagProvider,
                                 IDoNotSellStateHandler& doNotSellStateHandler, IAdvertisement& advertisement)
      : _doNotSellFlagProvider(doNotSellFlagProvider),
        _doNotSellStateHandler(doNotSellStateHandler),
        _advertisement(advertisement) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IDoNotSellFlagProvider& _doNotSellFlagProvider;
  IDoNotSellStateHandler& _doNotSellStateHandler;
  IAdvertisement& _advertisement;
};

// Starts push notifications in the background; only the first start ever asks the player for permission.
class InitPushNotificationsCommand final : public Object, public ICommand {
 public:
  InitPushNotificationsCommand(INotificationManager& notificationManager, IUserIdProvider& userIdProvider,
                               const OutsideServicesSettings& settings)
      : _notificationManager(notificationManager), _userIdProvider(userIdProvider), _settings(settings) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  Task<> Start();

  INotificationManager& _notificationManager;
  IUserIdProvider& _userIdProvider;
  const OutsideServicesSettings& _settings;
};

// Music, sounds and vibration as the player left them.
class InitializeAudioSettingsCommand final : public ICommand {
 public:
  InitializeAudioSettingsCommand(IUserProfileSettings& settings, IAudioManager& audioManager,
                                 IHapticFeedback& hapticFeedback)
      : _settings(settings), _audioManager(audioManager), _hapticFeedback(hapticFeedback) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IUserProfileSettings& _settings;
  IAudioManager& _audioManager;
  IHapticFeedback& _hapticFeedback;
};

// Finds out which content can be downloaded.
class AssetBundlesInitializeCommand final : public ICommand {
 public:
  Task<> ExecuteAsync(CancellationToken token) override;
};

class InitializeDebugPanelManager final : public ICommand {
 public:
  explicit InitializeDebugPanelManager(IDebugPanelProvider& debugPanel) : _debugPanel(debugPanel) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IDebugPanelProvider& _debugPanel;
};

class SetUpDebugPanelCheatsCommand final : public ICommand {
 public:
  explicit SetUpDebugPanelCheatsCommand(IDebugPanelProvider& debugPanel) : _debugPanel(debugPanel) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  IDebugPanelProvider& _debugPanel;
};

}  // namespace game
