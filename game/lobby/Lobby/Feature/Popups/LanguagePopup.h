#pragma once

#include "engine/widgets/Image.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/lobby/Lobby/Feature/Popups/LanguageCollection.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"

namespace game {

struct LanguageItemView final : Component {
  void Bind(Fields& fields) override {
    fields("nameLanguageText", nameLanguageText)("flagImage", flagImage)("toggle", toggle);
  }

  Ref<engine::Text> nameLanguageText;
  Ref<engine::Image> flagImage;
  Ref<engine::Toggle> toggle;
  static inline const ComponentClass<LanguageItemView> registered;
};

struct LanguagePopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("selectButton", selectButton)("languageItem", languageItem)("containerSpawn", containerSpawn);
    fields("scrollRect", scrollRect);
  }

  Ref<engine::Button> selectButton;
  Asset<LanguageItemView> languageItem;
  Ref<SceneObject> containerSpawn;  // a toggle group
  Ref<engine::ScrollView> scrollRect;
  static inline const ComponentClass<LanguagePopupView> registered;
};

// Lists the languages, each in its own words. Its caller applies the answer.
class LanguagePopupPresenter final : public Popup<LanguagePopupView, std::string> {
 public:
  LanguagePopupPresenter(PopupServices& services, Asset<LanguageCollection>& languages,
                         ILanguageService& languageService, engine::Container& container)
      : Popup(services, {"Popups/LanguagesListPopup"}),
        _languages(languages),
        _languageService(languageService),
        _container(container) {}

 protected:
  void Prepare(LanguagePopupView& view) override;

 private:
  void AddItem(LanguagePopupView& view, const Language& language);

  Asset<LanguageCollection>& _languages;
  ILanguageService& _languageService;
  engine::Container& _container;
  std::string _selectedLanguage;
};

struct ConfirmationLanguageChangePopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButton", closeButton)("changeLanguageButton", changeLanguageButton);
    fields("descriptionText", descriptionText)("description2Text", description2Text);
  }

  Ref<engine::Button> closeButton, changeLanguageButton;
  Ref<engine::Text> descriptionText, description2Text;
  static inline const ComponentClass<ConfirmationLanguageChangePopupView> registered;
};

// Asks in both languages whether the player means it.
class ConfirmationLanguageChangePopupPresenter final : public Popup<ConfirmationLanguageChangePopupView, bool> {
 public:
  ConfirmationLanguageChangePopupPresenter(PopupServices& services, ILobbyAnalytics& lobbyAnalytics)
      : Popup(services, {"Popups/ConfirmationLanguageChangePopup"}), _lobbyAnalytics(lobbyAnalytics) {}

 protected:
  void Prepare(ConfirmationLanguageChangePopupView& view) override;

 private:
  ILobbyAnalytics& _lobbyAnalytics;
};

}  // namespace game
