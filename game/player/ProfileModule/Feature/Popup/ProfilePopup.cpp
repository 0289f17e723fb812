#include "game/player/ProfileModule/Feature/Popup/ProfilePopup.h"

#include <unicode/uchar.h>

#include "engine/data/Unicode.h"
#include "game/base/GameCommon/Infrastructure/TextInputHelper.h"
#include "game/player/ProfileModule/Infrastructure/ProfileConstants.h"

namespace game {
namespace {

std::string WithoutBlanksAround(const std::string& name) {
  const std::u16string letters = engine::ToUtf16(name);
  const auto isBlank = [](char16_t letter) { return u_isUWhiteSpace(letter); };
  const auto begin = std::ranges::find_if_not(letters, isBlank);
  const auto end = std::find_if_not(letters.rbegin(), std::make_reverse_iterator(begin), isBlank).base();
  return engine::ToUtf8(std::u16string(begin, end));
}

}  // namespace

void NicknameEditComponent::Bind(Fields& fields) {
  fields("editButton", editButton)("saveButton", saveButton)("inputField", inputField);
  fields("tooltip", tooltip)("tooltipText", tooltipText);
}

void NicknameEditComponent::SetNickname(const std::string& name) {
  inputField->SetText(name);
  SetEditing(false);
}

void NicknameEditComponent::SetEditing(bool isOn) {
  editButton->Owner().SetActive(!isOn);
  saveButton->Owner().SetActive(isOn);
  inputField->SetInteractable(isOn);
  if (isOn)
    inputField->Activate();
  else
    PlacePencil().Forget();
}

// It follows the last letter, once that has its place.
Task<> NicknameEditComponent::PlacePencil() {
  constexpr float kGap = 24;
  co_await engine::AfterLateUpdate(DestroyToken());
  const engine::Rect& name = inputField->Label().GetRect();
  const float end = name.Bounds().min.x + inputField->Label().Lines().Size().x + kGap;
  engine::Rect& pencil = editButton->GetRect();
  pencil.SetWorldPosition({name.ToWorld({end, 0}).x, pencil.WorldPosition().y});
}

void NicknameEditComponent::ShowTooltip(const std::string& text) {
  tooltipText->SetText(text);
  tooltip->SetActive(true);
}

void ProfilePopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("bgButton", bgButton)("closeButton", closeButton)("playerAvatar", playerAvatar)("playerFrame", playerFrame);
  fields("nicknameEditComponent", nicknameEditComponent)("tooltipView", tooltipView)("charsToggle", charsToggle);
  fields("panelContainers", panelContainers)("tabScrollRects", tabScrollRects);
}

void ProfilePopupView::ShowTab(bool isCharacters) {
  tabScrollRects[0]->Owner().SetActive(isCharacters);
  tabScrollRects[1]->Owner().SetActive(!isCharacters);
  const auto scrollToTop = [](Ref<engine::ScrollView> tab) -> Task<> {
    co_await engine::AfterLateUpdate(tab->DestroyToken());  // its shelves have to find their places
    tab->SetPosition({0, 1});
  };
  scrollToTop(tabScrollRects[isCharacters ? 0 : 1]).Forget();
}

void ProfilePopupPresenter::Prepare(ProfilePopupView& view) {
  _character.id = _characterController.CharacterID();
  _frame.id = _frameController.FrameID();
  _nicknameAtStart = _characterController.Nickname();
  _isPrepared = true;
  _analytics.SendProfilePopupOpened();

  const std::string levels = std::to_string(_journeyProgressModel.GetTotalLevelsCompleted());
  view.localizationTextComponent->Localize(Services().l12, LocalizationArgs{{"journey", levels}});
  view.playerAvatar->SetSprite(_characterController.GetCharacterCurrentSpriteByID());
  view.playerFrame->SetSprite(_frameController.GetCurrentFrameSprite());
  CreateItems(view);
  PrepareNickname(*view.nicknameEditComponent);
  view.ShowTab(view.charsToggle->IsOn());
  UntilClose(view.charsToggle->Changed.Subscribe([this](bool isCharacters) {
    Services().feedback.Play(AudioSoundParams::ProfileTabSelect, VibrationPattern::None);
    PopupView()->tooltipView->Hide();
    PopupView()->ShowTab(isCharacters);
  }));
  for (const auto& button : {view.bgButton, view.closeButton})
    UntilClose(button->Clicked.Subscribe([this] { Close(); }));
}

void ProfilePopupPresenter::CreateItems(ProfilePopupView& view) {
  const auto onLocked = [this] {
    Services().feedback.Play(AudioSoundParams::ProfileLockedItemSelect, VibrationPattern::LightImpact);
  };
  const std::string toCome = Services().l12["profile_popup/char_mock"].value_or("");
  _panels = _itemsFactory.GenerateItems(view.panelContainers, view.tooltipView, OpenToken());
  for (const ItemFactoryModel& panel : _panels) {
    for (const auto& item : panel.presenters) {
      Worn& worn = item->Model().ItemType() == ProfileItemType::Avatar ? _character : _frame;
      if (item->Model().Id() == worn.id) {
        worn.item = item;
        item->Select();  // nobody hears it yet
      }
      UntilClose(item->ItemSelected.Subscribe([this](ProfilePopupItemPresenter& selected) {
        Services().feedback.Play(AudioSoundParams::ProfileItemSelect, VibrationPattern::None);
        PutOn(selected);
      }));
      UntilClose(item->ItemUpdated.Subscribe([&panel](ProfilePopupItemPresenter& updated) {
        if (updated.Model().IsItemReceived()) panel.PlaceItems();
      }));
      UntilClose(item->TapOnLockedItem.Subscribe(onLocked));
    }
    for (const auto& item : panel.lockedMockItems) {
      item->lockedText->SetText(toCome);
      UntilClose(item->button->Clicked.Subscribe(onLocked));
    }
  }
}

void ProfilePopupPresenter::PutOn(ProfilePopupItemPresenter& item) {
  const bool isCharacter = item.Model().ItemType() == ProfileItemType::Avatar;
  Worn& worn = isCharacter ? _character : _frame;
  if (worn.item.get() == &item) return;
  if (worn.item) worn.item->Unselect();
  worn = {item.Model().Id(), std::static_pointer_cast<ProfilePopupItemPresenter>(item.shared_from_this())};
  if (isCharacter)
    PopupView()->playerAvatar->SetSprite(_characterController.GetCharacterSpriteByID(worn.id));
  else
    PopupView()->playerFrame->SetSprite(_frameController.GetFrameSpriteByID(worn.id));
}

void ProfilePopupPresenter::PrepareNickname(NicknameEditComponent& nickname) {
  nickname.SetNickname(_nicknameAtStart);
  OnTap(nickname.editButton, [this] { PopupView()->nicknameEditComponent->SetEditing(true); });
  UntilClose(nickname.inputField->Changed.Subscribe([this](const std::string& text) { CheckInput(text); }));
  UntilClose(nickname.saveButton->Clicked.Subscribe([this] { SaveNickname(); }));
}

// Each half of a sign that the font lacks becomes a letter, so the text may be longer than the player could write it.
void ProfilePopupPresenter::CheckInput(const std::string& text) {
  NicknameEditComponent& nickname = *PopupView()->nicknameEditComponent;
  engine::TextInput& input = *nickname.inputField;
  nickname.HideTooltip();
  std::u16string shown = TextInputHelper::CheckInput(engine::ToUtf16(text), *input.Label().Style().font);
  if (const auto limit = static_cast<size_t>(input.Limit()); shown.size() > limit) shown.resize(limit);
  input.SetText(engine::ToUtf8(shown));  // comes here once more if that changes it
}

void ProfilePopupPresenter::SaveNickname() {
  NicknameEditComponent& nickname = *PopupView()->nicknameEditComponent;
  const std::string name = WithoutBlanksAround(nickname.inputField->GetText());
  const ContentValidationResult status = _badWordsService.Validate(name, ProfileConstants::NicknameMinSymbols);
  if (status == ContentValidationResult::Valid) {
    Services().feedback.Play(Style().tapSound, VibrationPattern::None);
    _characterController.SetNickname(name);
    return nickname.SetNickname(name);
  }
  _analytics.SendNameError(status);
  Services().feedback.Play(AudioSoundParams::ProfileNicknameError, VibrationPattern::LightImpact);
  const char* const reason = status == ContentValidationResult::Empty   ? "profile_popup/nickname_empty"
                             : status == ContentValidationResult::Short ? "profile_popup/nickname_short"
                                                                        : "profile_popup/nickname_inappropriate";
  nickname.ShowTooltip(Services().l12[reason].value_or(""));
  nickname.inputField->Activate();
}

Task<> ProfilePopupPresenter::BeforeClose() {
  Services().feedback.Play(AudioSoundParams::ProfileClose, VibrationPattern::LightImpact);
  if (_isPrepared) SaveChoice();
  co_await Popup::BeforeClose();
}

void ProfilePopupPresenter::SaveChoice() {
  const std::string character = _characterController.CharacterID(), frame = _frameController.FrameID();
  const std::string nickname = _characterController.Nickname();
  if (_character.id != character) _analytics.SendCharacterChanged(character, _character.id);
  if (_frame.id != frame) _analytics.SendFrameChanged(frame, _frame.id);
  if (_nicknameAtStart != nickname) _analytics.SendNameChanged(_nicknameAtStart, nickname);
  _analytics.SendProfilePopupClosed();
  if (_frame.id != frame) _frameController.SetCurrentFrameID(_frame.id);
  if (_character.id != character) _characterController.SetCurrentCharacterID(_character.id);
}

}  // namespace game
