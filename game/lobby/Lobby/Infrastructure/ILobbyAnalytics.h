#pragma once

#include <string>

namespace game {

// Tells that the player came to the lobby, and what became of the settings there.
class ILobbyAnalytics {
 public:
  virtual ~ILobbyAnalytics() = default;
  virtual void SendLoadingScreenShownEvent() = 0;
  virtual void SendLobbyOpenedEvent() = 0;
  virtual void SendSettingsPopupShownEvent() = 0;
  // Level ids are those of the current journey level before and after.
  virtual void SendLanguageChangedEvent(const std::string& oldLevelId, const std::string& newLevelId,
                                        const std::string& oldLanguage, const std::string& newLanguage) = 0;
  virtual void SendLanguageChangePopupShownEvent() = 0;
  virtual void SendLanguageChangePopupClosedEvent() = 0;
  virtual void SendLanguageChangePopupConfirmedEvent() = 0;
};

}  // namespace game
