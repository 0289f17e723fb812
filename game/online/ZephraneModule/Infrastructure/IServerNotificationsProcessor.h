/*
 * Defines how the game fetches and deletes the backend's notifications, and turns a wire message
 * into the game's own NotificationDto. The first two are asynchronous and take ready-made
 * requests; the mapping answers at once and leaves the processor unchanged.
 */
#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/NotificationDto.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/notification/v1/notification_service.pb.h"

namespace game {

class IServerNotificationsProcessor {
 public:
  virtual ~IServerNotificationsProcessor() = default;
  virtual Task<wire::notification::v1::ListNotificationsResponse> ListNotificationsAsync(
      wire::notification::v1::ListNotificationsRequest request, CancellationToken token = {}) = 0;
  virtual Task<wire::notification::v1::DeleteNotificationsResponse> DeleteNotificationsAsync(
      wire::notification::v1::DeleteNotificationsRequest request, CancellationToken token = {}) = 0;
  virtual NotificationDto MapToDto(const wire::notification::v1::Notification& notification) const = 0;
};

}  // namespace game
