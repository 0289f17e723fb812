#pragma once

#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/play/Gameplay/Feature/Panels/GameplayCornerPaperView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintView.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintView.h"

namespace game {

// The upper edge of the play screen. Screens may leave out all but the settings button.
class GameplayTopPanelView final : public Component {
 public:
  Event<>& SettingsButtonClicked() { return settingsBtn->Clicked; }

  void Bind(Fields& fields) override;

  Ref<GameplayQuoteHintView> quoteHintView;
  Ref<GameplayPhrasePartHintView> phrasePartHintView;
  Ref<GameplayCornerPaperView> gameplayCornerPaperView;
  Ref<LocalizationTextComponent> localizationTextComponent;

 private:
  Ref<engine::Button> settingsBtn;

  static inline const ComponentClass<GameplayTopPanelView> registered;
};

}  // namespace game
