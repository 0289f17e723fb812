#pragma once

#include <string>
#include <string_view>

namespace game {

// The kinds of moves in a duel. The opponent chooses among the first seven, which the configuration weighs by their
// names: a green letter is one whose number is solved elsewhere.
enum class GameOddsType {
  EnterGreenLetterNonFinal,
  EnterGreenLetterFinal,
  EnterUniqueLetter,
  EnterNewLetter,
  UseHint,
  MakeMistake,
  FailTimer,
  MoveCarriage,
  MoveCarriageByArrowKeys,
  EnterLetter
};

// Arrow keys have no name in the configuration, and are refused.
std::string ToGameOddsString(GameOddsType type);
GameOddsType ToGameOddsType(std::string_view name);
bool HasGameOdds(std::string_view name);

}  // namespace game
