#pragma once

#include "game/online/ZephraneModule/Infrastructure/IServerNotificationsProcessor.h"

namespace game {

class ServerNotificationsProcessor final : public IServerNotificationsProcessor {
 public:
  Task<wire::notification::v1::ListNotificationsResponse> ListNotificationsAsync(
      wire::notification::v1::ListNotificationsRequest request, CancellationToken token) override;
  Task<wire::notification::v1::DeleteNotificationsResponse> DeleteNotificationsAsync(
      wire::notification::v1::DeleteNotificationsRequest request, CancellationToken token) override;
  NotificationDto MapToDto(const wire::notification::v1::Notification& notification) const override;
};

}  // namespace game
