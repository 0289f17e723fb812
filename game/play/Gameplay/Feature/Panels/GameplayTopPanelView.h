#pragma once

#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/play/Gameplay/Feature/Panels/GameplayCornerPaperView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintView.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintView.h"

namespace game {

// The upper edge of the play screen. Screens may leave out all but the settings button.
class GameplayTopPanelView final : public engine::Component {
 public:
  engine::Event<>& SettingsButtonClicked() { return settingsBtn->Clicked; }

  void Bind(engine::Fields& fields) override;

  engine::Ref<GameplayQuoteHintView> quoteHintView;
  engine::Ref<GameplayPhrasePartHintView> phrasePartHintView;
  engine::Ref<GameplayCornerPaperView> gameplayCornerPaperView;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;

 private:
  engine::Ref<engine::Button> settingsBtn;

  static inline const engine::ComponentClass<GameplayTopPanelView> registered;
};

}  // namespace game
