#include "game/play/Gameplay/Infrastructure/GameplaySettingsPopupView.h"

namespace game {

void GameplaySettingsPopupView::Bind(Fields& fields) {
  SettingsPopupView::Bind(fields);
  fields("closeButton", closeButton)("continueButton", continueButton)("gameGuideButton", gameGuideButton);
  fields("backToLobbyButton", backToLobbyButton)("supportButton", supportButton);
  fields.Optional("restartButton", restartButton).Optional("interactiveHintView", interactiveHintView);
}

}  // namespace game
