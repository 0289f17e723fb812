/*
 * Connects the play button views to the fields of their templates and turns widget taps into
 * PlayButtonClicked. Each Bind override calls the base first, so the shared fields are filled for
 * all views.
 */
#include "game/lobby/Lobby/Feature/Buttons/PlayButtonViews.h"

namespace game {

void BasePlayLevelButton::Bind(Fields& fields) {
  fields("button", button)("buttonText", buttonText)("centerTransform", centerTransform);
  // A template may lack a mode label, which is why SetModeLabel checks for it.
  fields("rightTransform", rightTransform).Optional("modeLabel", modeLabel);
}
// Pairs with OnDisable: switching the button off and on again leaves one subscription, not two.
void BasePlayLevelButton::OnEnable() {
  _clicked = button->Clicked.Subscribe([this] { PlayButtonClicked.Raise(); });
}
void BasePlayLevelButton::SetModeLabel(const std::string& text) {
  if (modeLabel) modeLabel->SetText(text);
}

void SoloPlayLevelButton::Bind(Fields& fields) {
  BasePlayLevelButton::Bind(fields);
  fields.Optional("labelPanel", labelPanel);
}
void SoloPlayLevelButton::SetLabelPanelActive(bool isActive) {
  // Optional like the mode label.
  if (labelPanel) labelPanel->SetActive(isActive);
}

void DuelPlayLevelButton::Bind(Fields& fields) {
  BasePlayLevelButton::Bind(fields);
  fields("xpAmountText", xpAmountText)("xpModifierText", xpModifierText)("animator", animator);
  fields("localizationTextComponent", localizationTextComponent)("notificationBadge", notificationBadge);
}
// Look and tappability change together, so a locked button cannot be tapped.
void DuelPlayLevelButton::SetState(engine::AnimationId trigger, bool isInteractable) {
  animator->SetTrigger(trigger);
  SetInteractable(isInteractable);
}
// The text is set before the animation that reveals it is triggered.
void DuelPlayLevelButton::ShowChange(int xpAmount, engine::AnimationId trigger) {
  xpModifierText->SetText(std::to_string(xpAmount));
  animator->SetTrigger(trigger);
}

}  // namespace game
