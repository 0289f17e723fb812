#pragma once

#include <string>

namespace game {

// Opens a prepared mail to the support team, which the player completes and sends.
class ISupportRequestSender {
 public:
  virtual ~ISupportRequestSender() = default;
  // The placement names where the player asked for it.
  virtual void SendSupportRequest(const std::string& placement) = 0;
};

}  // namespace game
