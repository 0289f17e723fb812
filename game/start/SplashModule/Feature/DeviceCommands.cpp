#include "game/start/SplashModule/Feature/DeviceCommands.h"

#include "engine/bundles/Bundles.h"
#include "engine/data/Prefs.h"

namespace game {

namespace {

constexpr char kPromptShowedCount[] = "PromptShowedCount";

}  // namespace

Task<> AdvertisementInitializeCommand::ExecuteAsync(CancellationToken) {
  _doNotSellFlagProvider.Initialize();
  _doNotSellStateHandler.Initialize();
  _advertisement.Initialize({}, false);
  return CompletedTask();
}

Task<> InitPushNotificationsCommand::ExecuteAsync(CancellationToken) {
  Start().Forget();
  return CompletedTask();
}

Task<> InitPushNotificationsCommand::Start() {
  const bool shouldAskForPermission = engine::Prefs::GetInt(kPromptShowedCount) < 1;
  if (shouldAskForPermission) engine::Prefs::Set(kPromptShowedCount, 1);
  co_await _notificationManager.InitializeAsync(_settings.signalOneAppId, shouldAskForPermission);
  _notificationManager.SetUserId(_userIdProvider.UserId());
}

Task<> InitializeAudioSettingsCommand::ExecuteAsync(CancellationToken) {
  _audioManager.SetMusicOn(_settings.IsMusicOn());
  _audioManager.SetSoundSfxOn(_settings.IsSoundsOn());
  _hapticFeedback.SetEnabled(_settings.IsVibrationOn());
  return CompletedTask();
}

Task<> AssetBundlesInitializeCommand::ExecuteAsync(CancellationToken token) {
  return engine::Bundles::Initialize().Wait(std::move(token));
}

Task<> InitializeDebugPanelManager::ExecuteAsync(CancellationToken) {
  _debugPanel.InitDebugPanel();
  return CompletedTask();
}

Task<> SetUpDebugPanelCheatsCommand::ExecuteAsync(CancellationToken token) {
  if (_debugPanel.IsInitialized()) _debugPanel.SetCheats(std::move(token)).Forget();
  return CompletedTask();
}

}  // namespace game
