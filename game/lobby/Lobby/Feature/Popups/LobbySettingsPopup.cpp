#include "game/lobby/Lobby/Feature/Popups/LobbySettingsPopup.h"

#include "engine/device/Device.h"
#include "engine/scene/Rect.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void LobbySettingsPopupView::Bind(Fields& fields) {
  SettingsPopupView::Bind(fields);
  fields("closeBtn", closeBtn)("supportBtn", supportBtn)("changeLanguageBtn", changeLanguageBtn);
  fields("privacyBtn", privacyBtn)("versionNumberText", versionNumberText)("languageText", languageText);
  fields("languageImage", languageImage)("userIDText", userIDText)("tapToCopyText", tapToCopyText);
  fields("copiedText", copiedText);
}

void LobbySettingsPopupPresenter::Prepare(LobbySettingsPopupView& view) {
  SettingsPopup::Prepare(view);
  view.privacyBtn->Owner().SetActive(_consentService.IsUsaRegion());
  if (!_consentService.IsUsaRegion())  // the other button has the row for itself
    view.supportBtn->GetRect().SetSize(view.changeLanguageBtn->GetRect().Size());
  view.versionNumberText->SetText(UserProfileSettings().AppVersion());
  view.userIDText->SetClickableText(UserProfileSettings().UserId());
  view.copiedText->SetActive(false);
  ShowLanguage();

  UntilClose(view.userIDText->OnTextClicked.Subscribe([this](const std::string& userId) { CopyUserId(userId); }));
  OnTap(view.closeBtn, [this] { Close(); });
  OnTap(view.supportBtn, [this] { _supportRequestSender.SendSupportRequest("settings popup"); });
  OnTap(view.changeLanguageBtn, [this] { ChangeLanguage().Forget(); });
  OnTap(view.privacyBtn, [this] {
    _navigation.Navigate(NavigationRoutes::DoNotSellPopup, NavigationOptions().KeepMemory().OnTop()).Forget();
  });
  _lobbyAnalytics.SendSettingsPopupShownEvent();
}

void LobbySettingsPopupPresenter::ShowLanguage() {
  const std::string language = _languageService.CurrentLanguage();
  PopupView()->languageImage->SetSprite(_languages->GetLanguageSprite(language));
  PopupView()->languageText->SetText(
      Services().l12.InLanguage("language_popup/language_name_button", language).value_or(""));
}

void LobbySettingsPopupPresenter::CopyUserId(const std::string& userId) {
  PlayTap();
  engine::Device::SetClipboard(userId);
  PopupView()->tapToCopyText->SetActive(false);
  PopupView()->copiedText->SetActive(true);
}

Task<> LobbySettingsPopupPresenter::ChangeLanguage() {
  const std::string oldLanguage = _languageService.CurrentLanguage();
  const std::string newLanguage = co_await _navigation.NavigateAndWaitForAnswer(
      NavigationRoutes::LanguagePopup, oldLanguage, NavigationOptions().KeepMemory().OnTop());
  if (newLanguage.empty() || newLanguage == oldLanguage || IsClosing()) co_return;
  const std::string oldLevelId = _levelProgressManager.GetCurrentJourneyLevelId();
  _languageService.ChangeLanguage(newLanguage);
  ShowLanguage();
  _lobbyAnalytics.SendLanguageChangedEvent(oldLevelId, _levelProgressManager.GetCurrentJourneyLevelId(), oldLanguage,
                                           newLanguage);
  _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene).Forget();
}

}  // namespace game
