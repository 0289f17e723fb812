#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeRecords.h"
#include "game/player/GameplayNotifications/Infrastructure/IGameplayNotifications.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class GameplayNotifications final : public IGameplayNotifications {
 public:
  GameplayNotifications(IUserProfile& userProfile, ITimeRecords& timeRecords, ITimeProviderSwitcher& clock,
                        const GameplaySettings& settings, engine::Container& container)
      : _userProfile(userProfile),
        _timeRecords(timeRecords),
        _clock(clock),
        _settings(settings),
        _container(container) {}

  void Add(const std::string& notificationId) override;
  void Remove(const std::string& notificationId) override;
  bool IsActive(const std::string& notificationId) const override;
  DateTime GetLastShownTime(const std::string& notificationId) const override;
  std::shared_ptr<engine::IDisposable> CreateNotification(const std::string& notificationId,
                                                          Ref<SceneObject> container) override;

 private:
  bool IsEnabled() const { return _settings->NotificationMechanic() == 1; }

  IUserProfile& _userProfile;
  ITimeRecords& _timeRecords;
  ITimeProviderSwitcher& _clock;
  const GameplaySettings& _settings;
  engine::Container& _container;
};

}  // namespace game
