#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"

#include "engine/data/Unicode.h"

namespace game {

void PhraseLetterTutorialItem::Bind(Fields& fields) {
  HighlightObjectTutorialItem::Bind(fields);
  fields("letterText", letterText)("codeText", codeText)("openState", openState)("selectedState", selectedState);
}

void PhraseLetterTutorialItem::SetLetter(char16_t letter) { letterText->SetText(engine::ToUtf8({&letter, 1})); }

void PhraseLetterTutorialItem::ShowSelectedState() {
  openState->SetAlpha(0);
  selectedState->SetAlpha(1);
}

}  // namespace game
