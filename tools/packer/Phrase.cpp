/*
 * Keeps a phrase as three lists with one entry per UTF-16 unit: the characters, their main
 * letters, and whether each is hidden. From these it works out how many lockers fit, and whether
 * the phrase can be solved by guessing word after word.
 */
#include "tools/packer/Phrase.h"

#include <algorithm>

#include "engine/data/Unicode.h"
#include "game/levels/LevelsModule/Feature/Building/LineBreakerService.h"

namespace packer {

Phrase::Phrase(const Json& text, const game::AlphabetData& languageAlphabet)
    : alphabet(languageAlphabet), characters(engine::ToUtf16(Text(text, "quoteShort"))) {
  for (const char16_t character : characters) letters.push_back(alphabet.MainLetterOf(character).value_or(0));
  hidden.resize(characters.size());
  // IsLetter drops positions outside the phrase and those of blanks or signs, so the letters must
  // be filled before.
  for (const int position : text.value("cipherIndices", std::vector<int>()))
    if (IsLetter(position)) hidden[position] = true;
}

std::set<char16_t> Phrase::Letters(bool areHidden) const {
  std::set<char16_t> found;
  for (size_t i = 0; i < letters.size(); ++i)
    if (letters[i] && hidden[i] == areHidden) found.insert(letters[i]);
  return found;
}

std::vector<std::u16string> Phrase::Lines() const {
  return game::LineBreakerService().BreakIntoLines(characters, game::ILineBreakerService::MaxLineLength);
}

int Phrase::LockerRoom(const std::set<int>& taken) const {
  int room = 0, position = 0;  // lines lose blanks and gain hyphens, but have the same letters
  for (const std::u16string& line : Lines()) {
    int run = 0;
    for (const char16_t character : line) {
      bool isFree = false;
      if (alphabet.MainLetterOf(character)) {
        while (!letters[position]) ++position;
        isFree = hidden[position] && !taken.contains(position);
        ++position;
      }
      // Three free letters in a row count as one locker: runs of 3, 5 and 6 give 1, 1 and 2.
      // Blanks, open or taken letters and line ends start the run anew.
      run = isFree ? run + 1 : 0;
      if (isFree && run % 3 == 0) ++room;
    }
  }
  return room;
}

bool Phrase::CanBeRead(const std::set<int>& picture) const {
  std::set<char16_t> known = Letters(false);
  for (const int position : picture) known.insert(letters[position]);

  // Only a blank parts words; a sign that is no letter is left out and joins what stands around
  // it.
  std::vector<std::u16string> words(1);  // their letters alone
  for (size_t i = 0; i < letters.size(); ++i) {
    if (letters[i])
      words.back() += letters[i];
    else if (characters[i] == u' ')
      words.emplace_back();
  }
  const auto unknownIn = [&known](const std::u16string& word) {
    return std::ranges::count_if(word, [&known](char16_t letter) { return !known.contains(letter); });
  };

  // Words of 3 to 7 letters may lack one letter, those of 8 to 11 two, those of 12 three.
  const auto isFirst = [&](const std::u16string& word) {
    return word.size() >= 3 && 4 * unknownIn(word) <= std::max<ptrdiff_t>(4, std::ssize(word));
  };
  if (std::ranges::none_of(words, isFirst)) return false;
  for (bool isStuck = false; !isStuck;) {
    isStuck = true;
    for (const std::u16string& word : words) {
      const auto unknown = unknownIn(word);
      // About half may be unknown: a word of 5 letters can be guessed with 3 unknown, one of 4
      // with 2. Each guess makes at least one more letter known, so the loop ends.
      if (unknown == 0 || 2 * unknown > std::ssize(word) + 1) continue;
      known.insert(word.begin(), word.end());
      isStuck = false;
    }
  }
  return std::ranges::all_of(words, [&](const auto& word) { return unknownIn(word) == 0; });
}

}  // namespace packer
