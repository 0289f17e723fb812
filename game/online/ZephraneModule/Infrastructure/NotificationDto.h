#pragma once

#include <google/protobuf/struct.pb.h>

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Something that the backend has to tell this player.
struct NotificationDto {
  std::string notificationId;
  DateTime createdAt;
  bool isPersisted = false;  // comes with every login until it is deleted
  std::string notificationType;
  google::protobuf::Struct content;
};

}  // namespace game
