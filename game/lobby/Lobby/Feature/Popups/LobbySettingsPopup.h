#pragma once

#include "engine/widgets/Image.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Feature/Popups/ClickableTextView.h"
#include "game/lobby/Lobby/Feature/Popups/LanguageCollection.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/player/UserSettingsModule/Infrastructure/SettingsPopup.h"

namespace game {

struct LobbySettingsPopupView final : SettingsPopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> closeBtn, supportBtn, changeLanguageBtn, privacyBtn;
  Ref<engine::Text> versionNumberText, languageText;
  Ref<engine::Image> languageImage;
  Ref<ClickableTextView> userIDText;
  Ref<SceneObject> tapToCopyText, copiedText;
  static inline const ComponentClass<LobbySettingsPopupView> registered;
};

// The player's settings. A new language brings the lobby back in it.
class LobbySettingsPopupPresenter final : public SettingsPopup<LobbySettingsPopupView> {
 public:
  LobbySettingsPopupPresenter(PopupServices& services, IUserProfileSettings& userProfileSettings,
                              ISupportRequestSender& supportRequestSender, IMultimediaController& multimediaController,
                              INavigation& navigation, ILevelProgressManager& levelProgressManager,
                              Asset<LanguageCollection>& languages, ILobbyAnalytics& lobbyAnalytics,
                              ISceneTransitionService& sceneTransitionService, ILanguageService& languageService,
                              IConsentService& consentService)
      : SettingsPopup(services, {"Popups/LobbySettingsPopup"}, userProfileSettings, multimediaController),
        _supportRequestSender(supportRequestSender),
        _navigation(navigation),
        _levelProgressManager(levelProgressManager),
        _languages(languages),
        _lobbyAnalytics(lobbyAnalytics),
        _sceneTransitionService(sceneTransitionService),
        _languageService(languageService),
        _consentService(consentService) {}

 protected:
  void Prepare(LobbySettingsPopupView& view) override;

 private:
  void ShowLanguage();
  void CopyUserId(const std::string& userId);
  Task<> ChangeLanguage();

  ISupportRequestSender& _supportRequestSender;
  INavigation& _navigation;
  ILevelProgressManager& _levelProgressManager;
  Asset<LanguageCollection>& _languages;
  ILobbyAnalytics& _lobbyAnalytics;
  ISceneTransitionService& _sceneTransitionService;
  ILanguageService& _languageService;
  IConsentService& _consentService;
};

}  // namespace game
