#pragma once

#include <string>

namespace game {

// What players can bring into a duel. Configuration, saved records and analytics know the types by these names.
enum class PassiveBoosterType {
  MultiplyAnyLetter,
  PlusPointAnyLetter,
  MultiplyVowelsSmall,
  MultiplyVowelsBig,
  PlusPointVowelsSmall,
  PlusPointVowelsBig,
  MultiplyConsonants,
  MultiplyLetterCommon,  // the two have no booster yet
  MultiplyLetterRare,
  PlusPointConsonantsSmall,
  PlusPointConsonantsBig,
  PlusPointLastLetter,
  PlusPlayerTimeSmall,
  PlusPlayerTimeMed,
  PlusPlayerTimeBig,
  MinusOpponentTimeSmall,
  MinusOpponentTimeBig,
  PlusForOpponentsMistake,
  FirstTurn,
  SecondTurn,
  KeyboardRequiredLetters,
  FreePlayersMistakes,
  DoubleHint
};

// Empty for a value that is none of these.
std::string ToBoosterId(PassiveBoosterType type);
// An unknown id is refused.
PassiveBoosterType ParseBoosterType(const std::string& id);
bool HasBoosterType(const std::string& id);

}  // namespace game
