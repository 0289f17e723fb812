#include "game/start/SplashModule/Feature/PlayerCommands.h"

#include "engine/core/CompletionSource.h"
#include "engine/data/Unicode.h"
#include "game/base/GameCommon/Infrastructure/InitializationAbortedException.h"

namespace game {

Task<> UserProfileCommand::ExecuteAsync(CancellationToken) {
  _userProfile.Initialize();
  if (!_userProfile.Inited()) throw InitializationAbortedException("The player's records could not be loaded");
  _userActivityService.IncrementTotalLaunches();
  return CompletedTask();
}

Task<> InitializePlaytimeTrackingCommand::ExecuteAsync(CancellationToken) {
  _timeManagementService.ActivateController(TimeControllerType::Session);
  _playtimeAnalyticsService.StartTrackingPlaytime();
  return CompletedTask();
}

Task<> UploadUserDataCommand::ExecuteAsync(CancellationToken) {
  if (_userProfile.IsUserNewlyCreated()) _userProfile.UploadCachedDataAsync(0).Forget();
  return CompletedTask();
}

Task<> CheckValidVersionCommand::ExecuteAsync(CancellationToken) {
  if (_versionUpdateController.CheckValidAppVersion()) return CompletedTask();
  return engine::CompletionSource<>().Wait();  // nobody completes it
}

Task<> TimeInitializeCommand::ExecuteAsync(CancellationToken) {
  const std::string localTime = _debugMode.GetDebugModeArgument("localtime").value_or("");
  _clock.Initialize(engine::EqualNames(localTime, "true"));
  return CompletedTask();
}

}  // namespace game
