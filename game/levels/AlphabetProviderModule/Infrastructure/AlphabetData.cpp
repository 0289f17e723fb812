#include "game/levels/AlphabetProviderModule/Infrastructure/AlphabetData.h"

#include <algorithm>

namespace game {

std::optional<char16_t> AlphabetData::MainLetterOf(char16_t character) const {
  const auto found = std::lower_bound(mainLetters.begin(), mainLetters.end(), std::pair(character, char16_t{0}));
  return found == mainLetters.end() || found->first != character ? std::nullopt : std::optional(found->second);
}

}  // namespace game
