#pragma once

namespace game {

// What the lesson of the first duel shows.
struct MultiplayerTutorialItemNames {
  static constexpr char InfoText[] = "InfoTextTutorialItem";
  static constexpr char RewardCellInfoText[] = "RewardCellInfoTextTutorialItem";
  static constexpr char TimerHighlightPanel[] = "ProgressbarFocusImageTutorialItem";
  static constexpr char AttemptsHighlightPanel[] = "TurnsFocusImageTutorialItem";
  static constexpr char InsertPhraseInfoText[] = "InsertPhraseInfoTextTutorialItem";
  static constexpr char KeyboardTooltipZoneInfoText[] = "KeyboardTooltipsZoneTutorialItem";
  static constexpr char TooltipTimerInfoTextTutorialItem[] = "TooltipTimerInfoTextTutorialItem";
};

}  // namespace game
