/*
 * Declares the way of a notification from the backend to the game: list them, turn each message
 * into a NotificationDto, act on it, then delete it. A persisted one that is not deleted is met
 * again after the next login.
 */
#pragma once

#include "engine/core/Task.h"
#include "game/Helpers/Infrastructure/DateTime.h"
#include "zephrane/protocol/functional/notification/v1/notification_service.pb.h"

namespace game {

// What the backend left for the player, such as the order to clear a cache.
struct NotificationDto {
  std::string notificationId;
  DateTime createdAt;
  bool isPersisted = false;  // comes again with every login until it is deleted
  std::string notificationType;
  // A free set of named values without a fixed schema, so a reader has to check that a field is
  // there and of the expected kind.
  google::protobuf::Struct content;
};

class IServerNotificationsProcessor {
 public:
  using Notification = zephrane::protocol::functional::notification::v1::Notification;
  using ListNotificationsRequest = zephrane::protocol::functional::notification::v1::ListNotificationsRequest;
  using ListNotificationsResponse = zephrane::protocol::functional::notification::v1::ListNotificationsResponse;
  using DeleteNotificationsRequest = zephrane::protocol::functional::notification::v1::DeleteNotificationsRequest;
  using DeleteNotificationsResponse = zephrane::protocol::functional::notification::v1::DeleteNotificationsResponse;

  virtual ~IServerNotificationsProcessor() = default;
  // Request and token are taken by value, so a coroutine that implements this owns them while it
  // waits.
  virtual engine::Task<ListNotificationsResponse> ListNotificationsAsync(ListNotificationsRequest request,
                                                                         engine::CancellationToken token) = 0;
  virtual engine::Task<DeleteNotificationsResponse> DeleteNotificationsAsync(DeleteNotificationsRequest request,
                                                                             engine::CancellationToken token) = 0;
  virtual NotificationDto MapToDto(const Notification& notification) const = 0;
};

}  // namespace game
