#pragma once

#include "engine/animation/TweenComponent.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileCollection.h"
#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// The way to an item that isn't won yet: a bar, or a button to go on.
struct ProfileItemComponent final : engine::Component {
  void Bind(engine::Fields& fields) override {
    fields("text", text).Optional("button", button).Optional("slider", slider);
  }

  engine::Ref<engine::Text> text;
  engine::Ref<engine::Button> button;
  engine::Ref<engine::Slider> slider;
  static inline const engine::ComponentClass<ProfileItemComponent> registered;
};

// A place on a shelf with a character or a frame.
struct ProfileItemView : engine::Component {
  // Shows it as won or still to be won.
  virtual void UpdateView(const ProfileModel& model) = 0;
  virtual void SetSelected(bool isOn) { selectionIndicator->SetActive(isOn); }
  virtual void ClickOnLockedItem() {}

  void Bind(engine::Fields& fields) override;

  engine::Ref<engine::Button> itemButton;
  engine::Ref<engine::SceneObject> selectionIndicator, noveltyComponent;
  engine::Ref<ProfileItemComponent> progressComponent, adsComponent, purchaseComponent;
};

// The character itself, or the parcel in which it waits.
class ProfileAvatarView final : public ProfileItemView {
 public:
  static inline const engine::ComponentClass<ProfileAvatarView> registered;

  void UpdateView(const ProfileModel& model) override;
  // Who is chosen is glad; the others stand still.
  void SetSelected(bool isOn) override;

  // An animator begins anew with its tab.
  void OnEnable() override { SetSelected(_isSelected); }
  void Inject(engine::Container& container) override;
  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::SceneObject> characterContainer, packagingContainer;
  engine::Ref<engine::Image> icon, seal;

  ICharacterFactory* _characterFactory = nullptr;
  ICharacterController* _characterController = nullptr;
  engine::Asset<ProfileCollection>* _collection = nullptr;
  engine::Ref<BaseCharacterView> _character;
  bool _isSelected = false;
};

// A frame on its string, with a lock while it isn't won.
class ProfileFrameView final : public ProfileItemView {
 public:
  static inline const engine::ComponentClass<ProfileFrameView> registered;

  void UpdateView(const ProfileModel& model) override;
  void ClickOnLockedItem() override { tweenLocked->Make().Rewind().Play(); }

  void Inject(engine::Container& container) override;
  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Image> frameImage;
  engine::Ref<engine::TweenComponent> tweenLocked;  // on the lock

  IFrameController* _frameController = nullptr;
};

// A place for somebody who is still to come.
struct AvatarLockedItemView final : engine::Component {
  void Bind(engine::Fields& fields) override { fields("lockedText", lockedText)("button", button); }

  engine::Ref<engine::Text> lockedText;
  engine::Ref<engine::Button> button;
  static inline const engine::ComponentClass<AvatarLockedItemView> registered;
};

// A shelf for three characters, or a string for three frames.
class ProfileShelfView final : public engine::Component {
 public:
  static constexpr bool kIsAttached = true;
  static inline const engine::ComponentClass<ProfileShelfView> registered;

  void Initialize(ProfileItemType itemsType) {
    board->SetActive(itemsType != ProfileItemType::Frame);
    ropeItem->SetActive(itemsType == ProfileItemType::Frame);
  }

  void Bind(engine::Fields& fields) override { fields("board", board)("ropeItem", ropeItem); }

 private:
  engine::Ref<engine::SceneObject> board, ropeItem;
};

}  // namespace game
