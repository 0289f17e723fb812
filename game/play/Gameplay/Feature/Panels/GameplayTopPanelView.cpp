/*
 * Connects the top panel to its template, where only the settings button is required and the other
 * parts stay empty if left out.
 */
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelView.h"

#include "engine/templates/Template.h"

namespace game {

void GameplayTopPanelView::Bind(Fields& fields) {
  fields("settingsBtn", settingsBtn).Optional("localizationTextComponent", localizationTextComponent);
  fields.Optional("quoteHintView", quoteHintView).Optional("phrasePartHintView", phrasePartHintView);
  fields.Optional("gameplayCornerPaperView", gameplayCornerPaperView);
}

}  // namespace game
