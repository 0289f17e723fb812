#pragma once

#include "engine/scene/Canvas.h"
#include "game/play/TutorialModule/Infrastructure/TutorialItemViews.h"

namespace game {

// Names of the items that only the play screen's tutorials use.
struct GameplayTutorialItemNames {
  static constexpr char InfoText[] = "GameplayInfoTextTutorialItem";
  static constexpr char EncryptedLettersInfoText[] = "GameplayEncryptedLettersInfoTextTutorialItem";
  static constexpr char InfoKeyboardText[] = "GameplayInfoKeyboardTextTutorialItem";
  static constexpr char PhraseLetter[] = "PhraseLetterTutorialItem";
  static constexpr char HighlightPhraseLetter[] = "HighlightPhraseLetterTutorialItem";
  static constexpr char HighlightKeyboardLetter[] = "HighlightKeyboardLetterTutorialItem";
  static constexpr char HighlightLevelTopicHint[] = "HighlightLevelTopicHintTutorialItem";
  static constexpr char HighlightStoreButton[] = "HighlightStoreButtonTutorialItem";
  static constexpr char HighlightVerticalScroll[] = "HiglihtVerticalScrollHintTutorialItem";
  static constexpr char HighlightOpenLetterBooster[] = "HighlightOpenLetterBoosterTutorialItem";
  static constexpr char HighlightMistakes[] = "HighlightMistakesTutorialItem";
  static constexpr char SwipeZone[] = "SwipeZoneTutorialItem";
  static constexpr char HighlightWinPopupNextButton[] = "HighlightWinPopupNextButtonTutorialItem";
  static constexpr char HighlightPhraseHint[] = "HighlightPhraseHintTutorialItem";
  static constexpr char HighlightPhraseToolbarHint[] = "HighlightPhraseToolbarHintTutorialItem";
};

// A copy of a cell of the phrase, which lies over it.
class PhraseLetterTutorialItem final : public HighlightObjectTutorialItem {
 public:
  void SetLetter(char16_t letter);
  void SetCode(int code) { codeText->SetText(std::to_string(code)); }
  void ShowSelectedState();

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> letterText;
  Ref<engine::Text> codeText;
  Ref<engine::CanvasGroup> openState;
  Ref<engine::CanvasGroup> selectedState;

  static inline const ComponentClass<PhraseLetterTutorialItem> registered;
};

}  // namespace game
