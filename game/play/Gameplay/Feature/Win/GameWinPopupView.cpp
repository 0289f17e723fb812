#include "game/play/Gameplay/Feature/Win/GameWinPopupView.h"

namespace game {

void GameWinPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("nextButton", nextButton)("centerNextButtonTransform", centerNextButtonTransform);
  fields("levelCompleteText", levelCompleteText)("levelCompletedText", levelCompletedText);
  fields("colorfulCheckmark", colorfulCheckmark)("iconsContainerTransform", iconsContainerTransform);
  fields("quoteCard", quoteCard)("quoteRoom", quoteRoom)("quoteContent", quoteContent);
  fields("fullQuoteText", fullQuoteText)("copyRightText", copyRightText)("copyRightLine", copyRightLine);
  fields("longQuoteLook", longQuoteLook)("longQuoteLines", longQuoteLines)("levelObjects", levelObjects);
  fields("InvokeCongratsTextReveal", this, &GameWinPopupView::InvokeCongratsTextReveal);
  fields("InvokeQuoteTextReveal", this, &GameWinPopupView::InvokeQuoteTextReveal);
}

void GameWinPopupView::OnLayout() {
  quoteCard->SetSize({quoteCard->Size().x, std::min(quoteContent->Size().y, quoteRoom->Size().y)});
}

void GameWinPopupView::SetQuote(const std::string& fullQuote, const std::string& copyright) {
  const engine::TextStyle& style = fullQuoteText->Style();
  const float width = fullQuoteText->GetRect().Size().x;
  const float lines = engine::TextLayout::Measure(fullQuote, style, width).y / (style.size * style.lineHeight);
  if (std::lround(lines) >= longQuoteLines) fullQuoteText->SetStyle(*longQuoteLook);
  fullQuoteText->SetText(fullQuote);
  copyRightText->SetText(copyright);
  copyRightText->Owner().SetActive(!copyright.empty());
  copyRightLine->SetActive(!copyright.empty());
  quoteCard->Owner().SetActive(!fullQuote.empty());
}

}  // namespace game
