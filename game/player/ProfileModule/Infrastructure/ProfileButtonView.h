#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"

namespace game {

// The player's portrait in its frame: the way into the profile.
class ProfileButtonView final : public engine::Component {
 public:
  static inline const engine::ComponentClass<ProfileButtonView> registered;

  engine::Event<> ButtonClicked;

  // A picture that is missing leaves the old one.
  void SetImages(const engine::Asset<engine::Sprite>& character, const engine::Asset<engine::Sprite>& frame) {
    if (character) characterImage->SetSprite(character);
    if (frame) frameImage->SetSprite(frame);
  }
  void ChangeEditStatus(bool isOn) { editContainer->SetActive(isOn); }
  void CanInteract(bool isOn) { button->SetInteractable(isOn); }
  // As if the player had tapped it, also while the player can't.
  void ClickButton() { button->Click(); }
  engine::Vector2 GetButtonPosition() const { return button->GetRect().WorldPosition(); }
  engine::Ref<engine::SceneObject> NotificationContainer() const { return notificationContainer; }
  engine::Ref<engine::Rect> ButtonInteractionAreaTransform() const { return tutorialInteractionAreaTransform; }

  void Bind(engine::Fields& fields) override {
    fields("characterImage", characterImage)("frameImage", frameImage)("editContainer", editContainer);
    fields("notificationContainer", notificationContainer)("button", button);
    fields("tutorialInteractionAreaTransform", tutorialInteractionAreaTransform);
  }
  void OnEnable() override {
    _clicked = button->Clicked.Subscribe([this] { ButtonClicked.Raise(); });
  }
  void OnDisable() override { _clicked.Unsubscribe(); }

 private:
  engine::Ref<engine::Image> characterImage;
  engine::Ref<engine::Image> frameImage;
  engine::Ref<engine::SceneObject> editContainer;
  engine::Ref<engine::SceneObject> notificationContainer;
  engine::Ref<engine::Button> button;
  engine::Ref<engine::Rect> tutorialInteractionAreaTransform;
  engine::Subscription _clicked;
};

}  // namespace game
