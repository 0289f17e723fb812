#pragma once

#include "engine/device/Device.h"

namespace game {

class OpenUrlHelper {
 public:
  // Hands the address to the browser or the mail program; other kinds of addresses are refused.
  static void OpenUrl(const std::string& url) { engine::Device::OpenUrl(url); }
};

}  // namespace game
