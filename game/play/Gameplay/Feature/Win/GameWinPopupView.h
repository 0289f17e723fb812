#pragma once

#include "engine/scene/Rect.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/play/Gameplay/Feature/Screen/LevelObject.h"

namespace game {

// A won level, in two acts: the disc with the tick and a word of praise, then the whole quote on its card.
struct GameWinPopupView final : PopupView {
  void Bind(Fields& fields) override;
  // The card grows with the quote as far as there is room; a longer one scrolls.
  void OnLayout() override;

  // What the level lacks is left out.
  void SetQuote(const std::string& fullQuote, const std::string& copyright);
  void SetLevelType(LevelType levelType) { LevelObject::Show(levelObjects, levelType); }

  // Raised by the animations, as the words and the quote can be read.
  Event<> CongratsTextRevealed, QuoteTextRevealed;

  Ref<engine::Button> nextButton;
  Ref<engine::Rect> centerNextButtonTransform;
  Ref<engine::Text> levelCompleteText;   // "Level 12"
  Ref<engine::Text> levelCompletedText;  // goes on with "solved"
  Ref<engine::Image> colorfulCheckmark;
  Ref<SceneObject> iconsContainerTransform;  // for the picture of an event

 private:
  void InvokeCongratsTextReveal() { CongratsTextRevealed.Raise(); }
  void InvokeQuoteTextReveal() { QuoteTextRevealed.Raise(); }

  Ref<engine::Rect> quoteCard, quoteRoom, quoteContent;
  Ref<engine::Text> fullQuoteText, copyRightText;
  Ref<SceneObject> copyRightLine;
  const engine::TextStyle* longQuoteLook = nullptr;
  int longQuoteLines = 4;
  std::vector<LevelObject> levelObjects;

  static inline const ComponentClass<GameWinPopupView> registered;
};

}  // namespace game
