#pragma once

#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/player/UserSettingsModule/Infrastructure/SettingsPopup.h"

namespace game {

// The pause of a level or a duel.
struct GameplaySettingsPopupView final : SettingsPopupView {
  void Bind(Fields& fields) override;
  // For what can't be restarted and was explained elsewhere; the card closes the gap.
  void HideRestartAndGuide();

  Ref<engine::Button> closeButton, continueButton, gameGuideButton, backToLobbyButton, supportButton;
  // Warns of the restart. Both are missing where nothing can be restarted.
  Ref<engine::Button> restartButton;
  Ref<InteractiveHintView> interactiveHintView;
  Ref<engine::Rect> card;

  static inline const ComponentClass<GameplaySettingsPopupView> registered;
};

}  // namespace game
