#include "game/play/Gameplay/Infrastructure/GameplaySettingsPopupView.h"

namespace game {

void GameplaySettingsPopupView::Bind(Fields& fields) {
  SettingsPopupView::Bind(fields);
  fields("closeButton", closeButton)("continueButton", continueButton)("gameGuideButton", gameGuideButton);
  fields("backToLobbyButton", backToLobbyButton)("supportButton", supportButton);
  fields("card", card).Optional("restartButton", restartButton).Optional("interactiveHintView", interactiveHintView);
}

void GameplaySettingsPopupView::HideRestartAndGuide() {
  const auto bottomOf = [](const Ref<engine::Button>& button) { return button->GetRect().WorldCorners()[0].y; };
  const float row = bottomOf(gameGuideButton) - bottomOf(backToLobbyButton);
  for (const auto& button : {restartButton, gameGuideButton})
    if (button) button->Owner().SetActive(false);
  card->SetSizeDelta(card->SizeDelta() - engine::Vector2{0, row / card->WorldScale().y});
}

}  // namespace game
