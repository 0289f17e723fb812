#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A button that leads into a game. Tutorials point at its middle and at its right.
class BasePlayLevelButton : public Component {
 public:
  Event<> PlayButtonClicked;

  void SetDescription(const std::string& text) { buttonText->SetText(text); }
  void SetInteractable(bool isInteractable) { button->SetInteractable(isInteractable); }
  engine::Vector2 CenterPosition() const { return centerTransform->WorldPosition(); }
  engine::Vector2 RightPosition() const { return rightTransform->WorldPosition(); }
  // Says what kind of level waits, where the button has a place for that.
  void SetModeLabel(const std::string& text);

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked.Unsubscribe(); }

 private:
  Ref<engine::Button> button;
  Ref<engine::Text> buttonText;
  Ref<engine::Text> modeLabel;
  Ref<engine::Rect> centerTransform;
  Ref<engine::Rect> rightTransform;
  Subscription _clicked;
};

// For ordinary levels. Beside a duel button it says that this one is for playing alone.
class SoloPlayLevelButton final : public BasePlayLevelButton {
 public:
  static inline const ComponentClass<SoloPlayLevelButton> registered;

  void SetLabelPanelActive(bool isActive);
  void Bind(Fields& fields) override;

 private:
  Ref<SceneObject> labelPanel;
};
class HardPlayLevelButton final : public BasePlayLevelButton {
 public:
  static inline const ComponentClass<HardPlayLevelButton> registered;
};
class StarPlayLevelButton final : public BasePlayLevelButton {
 public:
  static inline const ComponentClass<StarPlayLevelButton> registered;
};

class DuelPlayLevelButton final : public BasePlayLevelButton {
 public:
  static inline const ComponentClass<DuelPlayLevelButton> registered;

  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  void SetAmountXp(const std::string& value) { xpAmountText->SetText(value); }
  void SetLockState() { SetState("Locked", false); }
  void SetUnlockState() { SetState("Unlock", true); }
  void SetNotificationBadgeActive(bool isActive) { notificationBadge->SetActive(isActive); }
  // Show how much a duel changed.
  void SetXpIncreaseState(int xpAmount) { ShowChange(xpAmount, "ScoresEarned"); }
  void SetXpDecreaseState(int xpAmount) { ShowChange(xpAmount, "ScoresLost"); }

  void Bind(Fields& fields) override;

 private:
  void SetState(engine::AnimationId trigger, bool isInteractable);
  void ShowChange(int xpAmount, engine::AnimationId trigger);

  Ref<engine::Text> xpAmountText;
  Ref<engine::Text> xpModifierText;
  Ref<LocalizationTextComponent> localizationTextComponent;
  Ref<engine::Animator> animator;
  Ref<SceneObject> notificationBadge;
};

}  // namespace game
