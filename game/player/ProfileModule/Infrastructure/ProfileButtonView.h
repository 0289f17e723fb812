#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"

namespace game {

// The player's portrait in its frame: the way into the profile.
class ProfileButtonView final : public Component {
 public:
  static inline const ComponentClass<ProfileButtonView> registered;

  Event<> ButtonClicked;

  // A picture that is missing leaves the old one.
  void SetImages(const Asset<engine::Sprite>& character, const Asset<engine::Sprite>& frame) {
    if (character) characterImage->SetSprite(character);
    if (frame) frameImage->SetSprite(frame);
  }
  void ChangeEditStatus(bool isOn) { editContainer->SetActive(isOn); }
  void CanInteract(bool isOn) { button->SetInteractable(isOn); }
  // As if the player had tapped it, also while the player can't.
  void ClickButton() { button->Click(); }
  engine::Vector2 GetButtonPosition() const { return button->GetRect().WorldPosition(); }
  Ref<SceneObject> NotificationContainer() const { return notificationContainer; }
  Ref<engine::Rect> ButtonInteractionAreaTransform() const { return tutorialInteractionAreaTransform; }

  void Bind(Fields& fields) override {
    fields("characterImage", characterImage)("frameImage", frameImage)("editContainer", editContainer);
    fields("notificationContainer", notificationContainer)("button", button);
    fields("tutorialInteractionAreaTransform", tutorialInteractionAreaTransform);
  }
  void OnEnable() override {
    _clicked = button->Clicked.Subscribe([this] { ButtonClicked.Raise(); });
  }
  void OnDisable() override { _clicked.Unsubscribe(); }

 private:
  Ref<engine::Image> characterImage;
  Ref<engine::Image> frameImage;
  Ref<SceneObject> editContainer;
  Ref<SceneObject> notificationContainer;
  Ref<engine::Button> button;
  Ref<engine::Rect> tutorialInteractionAreaTransform;
  Subscription _clicked;
};

}  // namespace game
