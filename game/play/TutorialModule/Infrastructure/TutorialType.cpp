#include "game/play/TutorialModule/Infrastructure/TutorialType.h"

namespace game {

std::string ToTutorialString(TutorialType tutorialType) {
  static constexpr const char* names[] = {
      "basic",
      "hard level",
      "lamp booster",
      "mistake",
      "hint tape",
      "shop open",
      "scroll",
      "play next button",
      "star level",
      "lockers",
      "lockers",
      "daily challenge",
      "daily challenge",
      "picture",
      "corner paper",
      "countdowns",
      "scratches",
      "play tap button",
      "play tap button with timeout",
      "daily mission offer",
      "daily challenge",
      "daily challenge",
      "story",
      "story",
      "player profile",
      "holiday story lobby widget",
      "holiday story album",
      "holiday story chapter",
      "duel start screen",
      "duel booster selection",
      "duel looking opponent",
      "duel basic gameplay",
      "duel reward screen",
      "welcome to tournament",
      "tournament first entry",
      "tournament base rules",
  };
  static_assert(std::size(names) == static_cast<size_t>(TutorialType::TournamentBaseRules) + 1);
  const auto index = static_cast<size_t>(tutorialType);
  return index < std::size(names) ? names[index] : "unknown";
}

}  // namespace game
