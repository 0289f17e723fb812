#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/IPlaytimeAnalyticsService.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/player/UserProfile/Infrastructure/IUserActivityService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/start/AppUpdateModule/Infrastructure/IVersionUpdateController.h"

namespace game {

// Loads the player's records, without which nothing goes on, and counts this start.
class UserProfileCommand final : public ICommand {
 public:
  UserProfileCommand(IUserProfile& userProfile, IUserActivityService& userActivityService)
      : _userProfile(userProfile), _userActivityService(userActivityService) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IUserProfile& _userProfile;
  IUserActivityService& _userActivityService;
};

class InitializePlaytimeTrackingCommand final : public ICommand {
 public:
  InitializePlaytimeTrackingCommand(ITimeManagementService& timeManagementService,
                                    IPlaytimeAnalyticsService& playtimeAnalyticsService)
      : _timeManagementService(timeManagementService), _playtimeAnalyticsService(playtimeAnalyticsService) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  ITimeManagementService& _timeManagementService;
  IPlaytimeAnalyticsService& _playtimeAnalyticsService;
};

// The backend gets the first records of a new player at once.
class UploadUserDataCommand final : public ICommand {
 public:
  explicit UploadUserDataCommand(IUserProfile& userProfile) : _userProfile(userProfile) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IUserProfile& _userProfile;
};

// Holds the start for good where this version of the game is too old.
class CheckValidVersionCommand final : public ICommand {
 public:
  explicit CheckValidVersionCommand(IVersionUpdateController& versionUpdateController)
      : _versionUpdateController(versionUpdateController) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IVersionUpdateController& _versionUpdateController;
};

// The server's clock, unless a tester wants the device's.
class TimeInitializeCommand final : public ICommand {
 public:
  TimeInitializeCommand(ITimeProviderSwitcher& clock, IDebugMode& debugMode) : _clock(clock), _debugMode(debugMode) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  ITimeProviderSwitcher& _clock;
  IDebugMode& _debugMode;
};

}  // namespace game
