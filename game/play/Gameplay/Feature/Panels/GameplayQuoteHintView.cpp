/*
 * Binds the quote hint's widgets from the template and sets or reads them for its presenter.
 */
#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintView.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace game {

void GameplayQuoteHintView::Bind(Fields& fields) {
  fields("hintAnimator", hintAnimator)("hintActionButton", hintActionButton)("hintView", hintView);
  fields("tutorialPlaceholder", tutorialPlaceholder).Optional("themeText", themeText);
}

void GameplayQuoteHintView::SetThemeText(const std::string& theme) {
  // A template may leave out the theme text, and then the theme is dropped without an error.
  if (themeText) themeText->SetText(theme);
}

engine::Vector2 GameplayQuoteHintView::GetHintButtonPosition() const {
  return tutorialPlaceholder->GetRect().WorldPosition();
}

}  // namespace game
