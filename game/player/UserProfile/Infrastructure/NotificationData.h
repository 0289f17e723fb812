/*
 * Keeps a list of notification ids as a profile record. Nothing here stops duplicates.
 */
#pragma once

#include <string>
#include <vector>

namespace game {

struct NotificationData {
  std::vector<std::string> notificationIds;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("notificationIds", notificationIds);
  }
};

}  // namespace game
