#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace engine {
class Culture;
}

namespace game {

// A main letter with its diacritic variants, in both cases.
struct LetterAttributes {
  char16_t lowercaseLetter;
  char16_t uppercaseLetter;
  std::u16string lowercaseDiacriticLetters;
  std::u16string uppercaseDiacriticLetters;
  int position;
  bool isVowel;
};

// The letters of one level language, in keyboard order.
struct AlphabetData {
  // The main letter that a letter or variant belongs to, in any case; nothing for other characters.
  std::optional<char16_t> MainLetterOf(char16_t character) const;

  std::string languageName;
  std::string languageCode;
  std::vector<LetterAttributes> letters;
  std::vector<int> keyboardLinesLetterCount;
  const engine::Culture* cultureInfo;                      // whose rules change the case of letters
  std::vector<std::pair<char16_t, char16_t>> mainLetters;  // of every letter and variant in both cases, sorted
};

}  // namespace game
