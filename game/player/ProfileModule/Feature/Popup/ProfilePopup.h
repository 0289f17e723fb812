#pragma once

#include "engine/widgets/ScrollView.h"
#include "engine/widgets/TextInput.h"
#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/player/ProfileModule/Feature/Popup/ProfilePopupItemsFactory.h"

namespace game {

// The player's name. The pencil makes it a field to write in, with a tick behind it.
class NicknameEditComponent final : public Component {
 public:
  static inline const ComponentClass<NicknameEditComponent> registered;

  void SetNickname(const std::string& name);
  void SetEditing(bool isOn);
  void ShowTooltip(const std::string& text);
  void HideTooltip() { tooltip->SetActive(false); }

  void Bind(Fields& fields) override;

  Ref<engine::Button> editButton, saveButton;
  Ref<engine::TextInput> inputField;

 private:
  Task<> PlacePencil();

  Ref<SceneObject> tooltip;
  Ref<engine::Text> tooltipText;
};

struct ProfilePopupView final : PopupView {
  void Bind(Fields& fields) override;
  // The tab of the characters, or that of the frames, from its top on.
  void ShowTab(bool isCharacters);

  Ref<engine::Button> bgButton, closeButton;
  Ref<engine::Image> playerAvatar, playerFrame;
  Ref<NicknameEditComponent> nicknameEditComponent;
  Ref<ProfileTooltipView> tooltipView;
  Ref<engine::Toggle> charsToggle;
  std::vector<PanelContainer> panelContainers;
  std::vector<Ref<engine::ScrollView>> tabScrollRects;  // characters, frames
  static inline const ComponentClass<ProfilePopupView> registered;
};

// Who the player is. A tap puts a character or a frame on; what is worn in the end is kept when the popup closes.
class ProfilePopupPresenter final : public Popup<ProfilePopupView> {
 public:
  ProfilePopupPresenter(PopupServices& services, IJourneyProgressModel& journeyProgressModel,
                        ProfilePopupItemsFactory& itemsFactory, IBadWordsService& badWordsService,
                        ProfileAnalytics& analytics, IFrameController& frameController,
                        ICharacterController& characterController)
      : Popup(services, {"Popups/ProfilePopup", AudioSoundParams::ProfileOpen}),
        _journeyProgressModel(journeyProgressModel),
        _itemsFactory(itemsFactory),
        _badWordsService(badWordsService),
        _analytics(analytics),
        _frameController(frameController),
        _characterController(characterController) {}

 protected:
  void Prepare(ProfilePopupView& view) override;
  Task<> BeforeClose() override;

 private:
  // What the player wears of one kind.
  struct Worn {
    std::string id;
    std::shared_ptr<ProfilePopupItemPresenter> item;  // nothing where no shelf has it
  };

  void CreateItems(ProfilePopupView& view);
  void PrepareNickname(NicknameEditComponent& nickname);
  void PutOn(ProfilePopupItemPresenter& item);
  void CheckInput(const std::string& text);
  void SaveNickname();
  void SaveChoice();

  IJourneyProgressModel& _journeyProgressModel;
  ProfilePopupItemsFactory& _itemsFactory;
  IBadWordsService& _badWordsService;
  ProfileAnalytics& _analytics;
  IFrameController& _frameController;
  ICharacterController& _characterController;
  std::vector<ItemFactoryModel> _panels;
  Worn _character, _frame;
  std::string _nicknameAtStart;
  bool _isPrepared = false;
};

}  // namespace game
