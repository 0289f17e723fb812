#pragma once

#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/player/UserSettingsModule/Infrastructure/SettingsPopup.h"

namespace game {

// The pause of a level or a duel.
struct GameplaySettingsPopupView final : SettingsPopupView {
  void Bind(engine::Fields& fields) override;

  engine::Ref<engine::Button> closeButton, continueButton, gameGuideButton, backToLobbyButton, supportButton;
  // Warns of the restart. Both are missing where nothing can be restarted.
  engine::Ref<engine::Button> restartButton;
  engine::Ref<InteractiveHintView> interactiveHintView;

  static inline const engine::ComponentClass<GameplaySettingsPopupView> registered;
};

}  // namespace game
