#pragma once

#include <set>
#include <string>
#include <vector>

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// A phrase as a player first sees it.
struct Phrase {
  Phrase(const Json& text, const game::AlphabetData& languageAlphabet);

  bool IsLetter(int position) const {
    return position >= 0 && position < static_cast<int>(letters.size()) && letters[position];
  }
  int HiddenCount() const { return static_cast<int>(std::count(hidden.begin(), hidden.end(), true)); }
  // The letters that are hidden somewhere, or stand open somewhere.
  std::set<char16_t> Letters(bool areHidden) const;
  std::vector<std::u16string> Lines() const;
  // How many lockers find room wherever chance puts them. A locker needs a hidden letter on both sides in its line.
  int LockerRoom(const std::set<int>& taken) const;
  // Whether a reader can begin and get through: some word lacks only one letter, or one in four, and whoever knows the
  // letters of one word can guess the next, until all are known. Those of the picture are known to begin with.
  bool CanBeRead(const std::set<int>& picture) const;

  const game::AlphabetData& alphabet;
  std::u16string characters;
  std::vector<char16_t> letters;  // the main letter of each character, 0 for what is none
  std::vector<bool> hidden;
};

}  // namespace packer
