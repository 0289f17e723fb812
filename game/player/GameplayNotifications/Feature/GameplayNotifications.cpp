#include "game/player/GameplayNotifications/Feature/GameplayNotifications.h"

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/player/UserProfile/Infrastructure/NotificationData.h"

namespace game {
namespace {

std::string TimeRecordOf(const std::string& notificationId) { return "gameplay_notification/" + notificationId; }

}  // namespace

void GameplayNotifications::Add(const std::string& notificationId) {
  if (!IsEnabled() || IsActive(notificationId)) return;
  _userProfile.Change<NotificationData>([&](auto& data) { data.notificationIds.push_back(notificationId); });
  _timeRecords.AddRecord(TimeRecordOf(notificationId), _clock.LocalNow());
  NotificationAdded.Raise(notificationId);
}

void GameplayNotifications::Remove(const std::string& notificationId) {
  if (!IsActive(notificationId)) return;
  _userProfile.Change<NotificationData>([&](auto& data) { std::erase(data.notificationIds, notificationId); });
  _timeRecords.AddRecord(TimeRecordOf(notificationId), _clock.LocalNow());
  NotificationRemoved.Raise(notificationId);
}

bool GameplayNotifications::IsActive(const std::string& notificationId) const {
  const auto& active = _userProfile.Get<NotificationData>().notificationIds;
  return IsEnabled() && Contains(active, notificationId);
}

DateTime GameplayNotifications::GetLastShownTime(const std::string& notificationId) const {
  return _timeRecords.GetRecord(TimeRecordOf(notificationId)).value_or(DateTime::min());
}

std::shared_ptr<engine::IDisposable> GameplayNotifications::CreateNotification(const std::string& notificationId,
                                                                               Ref<SceneObject> container) {
  const auto prefab = engine::Assets::Load<SceneObject>("Lobby/NotificationBadge");
  const Ref<SceneObject> badge = engine::Instantiate(_container, prefab, container);
  badge->SetActive(IsActive(notificationId));
  const auto show = [badge, notificationId](bool isActive) {
    return [=](const std::string& id) {
      if (id == notificationId && badge) badge->SetActive(isActive);
    };
  };
  const auto subscriptions = std::make_shared<std::vector<Subscription>>();
  subscriptions->push_back(NotificationAdded.Subscribe(show(true)));
  subscriptions->push_back(NotificationRemoved.Subscribe(show(false)));
  return std::make_shared<ActionDisposable>([badge, subscriptions] {
    subscriptions->clear();
    if (badge) badge->Destroy();
  });
}

}  // namespace game
