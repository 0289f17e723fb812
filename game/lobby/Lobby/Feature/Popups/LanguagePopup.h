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

struct LanguageItemView final : engine::Component {
  void Bind(engine::Fields& fields) override {
    fields("nameLanguageText", nameLanguageText)("flagImage", flagImage)("toggle", toggle);
  }

  engine::Ref<engine::Text> nameLanguageText;
  engine::Ref<engine::Image> flagImage;
  engine::Ref<engine::Toggle> toggle;
  static inline const engine::ComponentClass<LanguageItemView> registered;
};

struct LanguagePopupView final : PopupView {
  void Bind(engine::Fields& fields) override {
    PopupView::Bind(fields);
    fields("selectButton", selectButton)("languageItem", languageItem)("containerSpawn", containerSpawn);
    fields("scrollRect", scrollRect);
  }

  engine::Ref<engine::Button> selectButton;
  engine::Asset<LanguageItemView> languageItem;
  engine::Ref<engine::SceneObject> containerSpawn;  // a toggle group
  engine::Ref<engine::ScrollView> scrollRect;
  static inline const engine::ComponentClass<LanguagePopupView> registered;
};

// Lists the languages, each in its own words. Its caller applies the answer.
class LanguagePopupPresenter final : public Popup<LanguagePopupView, std::string> {
 public:
  LanguagePopupPresenter(PopupServices& services, engine::Asset<LanguageCollection>& languages,
                         ILanguageService& languageService, engine::Container& container)
      : Popup(services, {"Popups/LanguagesListPopup"}),
        _languages(languages),
        _languageService(languageService),
        _container(container) {}

 protected:
  void Prepare(LanguagePopupView& view) override;

 private:
  void AddItem(LanguagePopupView& view, const Language& language);

  engine::Asset<LanguageCollection>& _languages;
  ILanguageService& _languageService;
  engine::Container& _container;
  std::string _selectedLanguage;
};

struct ConfirmationLanguageChangePopupView final : PopupView {
  void Bind(engine::Fields& fields) override {
    PopupView::Bind(fields);
    fields("closeButton", closeButton)("changeLanguageButton", changeLanguageButton);
    fields("descriptionText", descriptionText)("description2Text", description2Text);
  }

  engine::Ref<engine::Button> closeButton, changeLanguageButton;
  engine::Ref<engine::Text> descriptionText, description2Text;
  static inline const engine::ComponentClass<ConfirmationLanguageChangePopupView> registered;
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
