/*
 * Turns what happens in the lobby into events for IAnalytics. Plain events go out directly under
 * fixed names, while the language events pass through two private helpers that add parameters step
 * by step. SendLanguagePopup adds the player's language and hands over to SendWithLevel, which
 * adds the active level's parameters and sends. Nothing is remembered between calls, so the
 * methods depend on no order.
 */
#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class LobbyAnalytics final : public ILobbyAnalytics {
 public:
  // The three services are held by reference and have to outlive this object.
  LobbyAnalytics(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics,
                 IUserProfileSettings& userProfileSettings)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics), _userProfileSettings(userProfileSettings) {}

  void SendLoadingScreenShownEvent() override { _analytics.SendEvent("loading screen shown"); }
  void SendLobbyOpenedEvent() override { _analytics.SendEvent("lobby shown", "version", "v2"); }
  void SendSettingsPopupShownEvent() override { _analytics.SendEvent("settings popup shown"); }
  // Goes straight to SendWithLevel: both languages are already among the parameters, so "players
  // language" is not added.
  void SendLanguageChangedEvent(const std::string& oldLevelId, const std::string& newLevelId,
                                const std::string& oldLanguage, const std::string& newLanguage) override {
    SendWithLevel("language changed", {{"old level id", oldLevelId},
                                       {"new level id", newLevelId},
                                       {"old language", oldLanguage},
                                       {"new language", newLanguage}});
  }
  void SendLanguageChangePopupShownEvent() override { SendLanguagePopup("language change popUp shown", {}); }
  void SendLanguageChangePopupClosedEvent() override {
    // Closing and confirming share one event name and differ only in the value of "action".
    SendLanguagePopup("language popUp action", {{"action", "exit"}});
  }
  void SendLanguageChangePopupConfirmedEvent() override {
    SendLanguagePopup("language popUp action", {{"action", "confirm"}});
  }

 private:
  void SendLanguagePopup(const std::string& event, AnalyticsParameters parameters) {
    // Read at the moment of sending, not kept from when the popup was shown.
    parameters.emplace("players language", _userProfileSettings.LanguageCode());
    SendWithLevel(event, std::move(parameters));
  }
  void SendWithLevel(const std::string& event, AnalyticsParameters parameters) {
    // The parameters came by value, so the level's additions land in this call's own copy. They
    // have to be in before SendEvent.
    _activeLevelAnalytics.AddActiveLevelParameters(parameters);
    _analytics.SendEvent(event, parameters);
  }

  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
