#include "game/duels/MultiplayerGameplay/Feature/Popups/LookingOpponentPopupView.h"

#include "engine/data/Log.h"

namespace game {

void LevelCategoryPanelView::Bind(Fields& fields) {
  fields("categoriesAnimator", categoriesAnimator)("categoriesText", categoriesText)("resultText", resultText);
  fields("nextText", nextText);
  fields("HighlightRouletteResult", this, &LevelCategoryPanelView::HighlightRouletteResult);
}

void LevelCategoryPanelView::SetCategories(const std::vector<std::string>& categories) {
  if (categories.size() < categoriesText.size())
    Log::Error("Not enough categories to display. Expected {0} but got {1}", categoriesText.size(), categories.size());
  for (size_t i = 0; i < std::min(categoriesText.size(), categories.size()); ++i)
    categoriesText[i]->SetText(categories[i]);
  if (categories.empty()) return;
  nextText->SetText(categories.front());
  resultText->SetText(categories.back());
}

void LookingOpponentPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("mainAnimator", mainAnimator)("levelCategoryPanelView", levelCategoryPanelView);
  fields("playerPanel", participantSearchPanels.player)("opponentPanel", participantSearchPanels.opponent);
  fields("titleInfoPanel", titleInfoPanel);
  fields("OnOpponentLanding", this, &LookingOpponentPopupView::OnOpponentLanding);
}

}  // namespace game
