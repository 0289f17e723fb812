#pragma once

#include "engine/core/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// The badges on the buttons of the lobby, each for a named notice such as "DailyChallenge". The profile keeps which
// notices are active. Where the settings switch badges off, none ever is.
class IGameplayNotifications {
 public:
  virtual ~IGameplayNotifications() = default;
  // With the notice's id.
  Event<std::string> NotificationAdded, NotificationRemoved;
  virtual void Add(const std::string& notificationId) = 0;
  virtual void Remove(const std::string& notificationId) = 0;
  virtual bool IsActive(const std::string& notificationId) const = 0;
  // When the notice came or went last, in local time; the minimum where it never did.
  virtual DateTime GetLastShownTime(const std::string& notificationId) const = 0;
  // A badge inside the container that comes and goes with the notice, until what it returns is disposed of or dies.
  virtual std::shared_ptr<engine::IDisposable> CreateNotification(const std::string& notificationId,
                                                                  Ref<SceneObject> container) = 0;
};

}  // namespace game
