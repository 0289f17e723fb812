#include "game/player/UserSettingsModule/Feature/SupportRequestSender.h"

#include <fmt/format.h>

#include "engine/device/Device.h"
#include "engine/net/Http.h"
#include "game/base/GameCommon/Infrastructure/OpenUrlHelper.h"
#include "game/player/UserSettingsModule/Infrastructure/SettingsEventConstants.h"

namespace game {

void SupportRequestSender::SendSupportRequest(const std::string& placement) {
  const std::string userId = _userProfileSettings.UserId();
  const engine::DeviceInfo& device = engine::Device::Info();
  const std::string subject = "Support Player ID " + userId;
  const std::string body = fmt::format(
      "Player ID {} \n Device: {} \n OS: {} \n App Version: {} \n \n Kindly do not delete or modify the technical "
      "information above, as it is essential for troubleshooting.",
      userId, device.model, device.system, _userProfileSettings.AppVersion());
  _analytics.SendEvent(SettingsEventConstants::SupportPressed, SettingsEventPropertiesConstants::Placement, placement);
  OpenUrlHelper::OpenUrl("mailto:" + _supportSettings.address + "?subject=" + engine::Http::Escape(subject) +
                         "&body=" + engine::Http::Escape(body));
}

}  // namespace game
