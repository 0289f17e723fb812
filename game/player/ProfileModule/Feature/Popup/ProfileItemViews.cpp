#include "game/player/ProfileModule/Feature/Popup/ProfileItemViews.h"

namespace game {

void ProfileItemView::Bind(Fields& fields) {
  fields("itemButton", itemButton)("selectionIndicator", selectionIndicator)("noveltyComponent", noveltyComponent);
  fields("progressComponent", progressComponent)("adsComponent", adsComponent);
  fields("purchaseComponent", purchaseComponent);
}

void ProfileAvatarView::Inject(engine::Container& container) {
  _characterFactory = &container.Resolve<ICharacterFactory>();
  _characterController = &container.Resolve<ICharacterController>();
  _collection = &container.Resolve<Asset<ProfileCollection>>();
}

void ProfileAvatarView::Bind(Fields& fields) {
  ProfileItemView::Bind(fields);
  fields("characterContainer", characterContainer)("packagingContainer", packagingContainer);
  fields("icon", icon)("seal", seal);
}

void ProfileAvatarView::UpdateView(const ProfileModel& model) {
  packagingContainer->SetActive(!model.IsItemReceived());
  if (!model.IsItemReceived()) {
    icon->SetSprite(_characterController->GetCharacterSpriteByID(model.Id()));
    seal->SetSprite((*_collection)->GetSprite(model.SourceType()));
  } else if (!_character) {
    _character = _characterFactory->SpawnCharacter(model.Id(), characterContainer);
    SetSelected(_isSelected);
  }
}

void ProfileAvatarView::SetSelected(bool isOn) {
  ProfileItemView::SetSelected(isOn);
  _isSelected = isOn;
  if (!_character) return;
  if (isOn)
    _character->PlayEmotion(CharacterEmotionType::Happiness, DestroyToken()).Forget();
  else
    _character->PlayAnimation(CharacterAnimationType::StaticIdle);
}

void ProfileFrameView::Inject(engine::Container& container) {
  _frameController = &container.Resolve<IFrameController>();
}

void ProfileFrameView::Bind(Fields& fields) {
  ProfileItemView::Bind(fields);
  fields("frameImage", frameImage)("tweenLocked", tweenLocked);
}

void ProfileFrameView::UpdateView(const ProfileModel& model) {
  frameImage->SetSprite(_frameController->GetFrameSpriteByID(model.Id()));
  tweenLocked->Owner().SetActive(!model.IsItemReceived());
}

}  // namespace game
