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
struct ProfileItemComponent final : Component {
  void Bind(Fields& fields) override { fields("text", text).Optional("button", button).Optional("slider", slider); }

  Ref<engine::Text> text;
  Ref<engine::Button> button;
  Ref<engine::Slider> slider;
  static inline const ComponentClass<ProfileItemComponent> registered;
};

// A place on a shelf with a character or a frame.
struct ProfileItemView : Component {
  // Shows it as won or still to be won.
  virtual void UpdateView(const ProfileModel& model) = 0;
  virtual void SetSelected(bool isOn) { selectionIndicator->SetActive(isOn); }
  virtual void ClickOnLockedItem() {}

  void Bind(Fields& fields) override;

  Ref<engine::Button> itemButton;
  Ref<SceneObject> selectionIndicator, noveltyComponent;
  Ref<ProfileItemComponent> progressComponent, adsComponent, purchaseComponent;
};

// The character itself, or the parcel in which it waits.
class ProfileAvatarView final : public ProfileItemView {
 public:
  static inline const ComponentClass<ProfileAvatarView> registered;

  void UpdateView(const ProfileModel& model) override;
  // The chosen one is glad; the others stand still.
  void SetSelected(bool isOn) override;

  // An animator begins anew with its tab.
  void OnEnable() override { SetSelected(_isSelected); }
  void Inject(engine::Container& container) override;
  void Bind(Fields& fields) override;

 private:
  Ref<SceneObject> characterContainer, packagingContainer;
  Ref<engine::Image> icon, seal;

  ICharacterFactory* _characterFactory = nullptr;
  ICharacterController* _characterController = nullptr;
  Asset<ProfileCollection>* _collection = nullptr;
  Ref<BaseCharacterView> _character;
  bool _isSelected = false;
};

// A frame on its string, with a lock while it isn't won.
class ProfileFrameView final : public ProfileItemView {
 public:
  static inline const ComponentClass<ProfileFrameView> registered;

  void UpdateView(const ProfileModel& model) override;
  void ClickOnLockedItem() override { tweenLocked->Make().Rewind().Play(); }

  void Inject(engine::Container& container) override;
  void Bind(Fields& fields) override;

 private:
  Ref<engine::Image> frameImage;
  Ref<engine::TweenComponent> tweenLocked;  // on the lock

  IFrameController* _frameController = nullptr;
};

// A place for somebody who is still to come.
struct AvatarLockedItemView final : Component {
  void Bind(Fields& fields) override { fields("lockedText", lockedText)("button", button); }

  Ref<engine::Text> lockedText;
  Ref<engine::Button> button;
  static inline const ComponentClass<AvatarLockedItemView> registered;
};

// A shelf for three characters, or a string for three frames.
class ProfileShelfView final : public Component {
 public:
  static constexpr bool kIsAttached = true;
  static inline const ComponentClass<ProfileShelfView> registered;

  void Initialize(ProfileItemType itemsType) {
    board->SetActive(itemsType != ProfileItemType::Frame);
    ropeItem->SetActive(itemsType == ProfileItemType::Frame);
  }

  void Bind(Fields& fields) override { fields("board", board)("ropeItem", ropeItem); }

 private:
  Ref<SceneObject> board, ropeItem;
};

}  // namespace game
