#include "game/lobby/Lobby/Feature/Popups/LanguagePopup.h"

#include "game/base/GameCommon/Infrastructure/ScrollToItemExtensions.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

void LanguagePopupPresenter::Prepare(LanguagePopupView& view) {
  _selectedLanguage = _languageService.CurrentLanguage();
  const std::vector<std::string> supported = _languageService.GetSupportedLanguages();
  for (const Language& language : _languages->Languages())
    if (Contains(supported, language.id)) AddItem(view, language);
  OnTap(view.selectButton, [this] { Close(_selectedLanguage); });
}

void LanguagePopupPresenter::AddItem(LanguagePopupView& view, const Language& language) {
  constexpr float kScrollOffset = 30;
  const auto item = engine::Instantiate(_container, view.languageItem, view.containerSpawn);
  const auto name = Services().l12.InLanguage("language_popup/language_name_button", language.id);
  item->nameLanguageText->SetText(name.value_or(language.id));
  item->flagImage->SetSprite(language.sprite);
  item->toggle->SetQuiet(language.id == _selectedLanguage);
  UntilClose(item->toggle->Changed.Subscribe([this, id = language.id](bool isOn) {
    if (isOn) _selectedLanguage = id;
  }));
  if (language.id != _selectedLanguage) return;
  const auto scroll = [](Ref<engine::ScrollView> list, Ref<engine::Rect> row) -> Task<> {
    co_await engine::AfterLateUpdate(row->DestroyToken());  // the rows after it are still to come
    co_await DoVerticalScrollingToClosestElementDirection(list, row, 0, kScrollOffset);
  };
  scroll(view.scrollRect, item->GetRect()).Forget();
}

void ConfirmationLanguageChangePopupPresenter::Prepare(ConfirmationLanguageChangePopupView& view) {
  const auto describe = [this](const NavigationParams::Text& languageId) {
    return Services()
        .l12.InLanguage("confirmation_language_change_popup/description", Parameter(languageId))
        .value_or("");
  };
  view.descriptionText->SetText(describe(NavigationParams::LanguageFromId));
  view.description2Text->SetText(describe(NavigationParams::LanguageToId));
  _lobbyAnalytics.SendLanguageChangePopupShownEvent();
  OnTap(view.changeLanguageButton, [this] {
    _lobbyAnalytics.SendLanguageChangePopupConfirmedEvent();
    Close(true);
  });
  OnTap(view.closeButton, [this] {
    _lobbyAnalytics.SendLanguageChangePopupClosedEvent();
    Close(false);
  });
}

}  // namespace game
