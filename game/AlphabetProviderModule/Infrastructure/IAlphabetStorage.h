#pragma once

#include <optional>
#include <string>
#include <string_view>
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

// Knows the alphabet of every level language.
class IAlphabetStorage {
 public:
  virtual ~IAlphabetStorage() = default;

  // Nothing for an unknown language.
  virtual const AlphabetData* GetAlphabetDataByLanguageCode(std::string_view languageCode) = 0;
  virtual const std::vector<AlphabetData>& GetAllAlphabetsData() = 0;
  virtual std::vector<std::string> GetSupportedLanguageCodes() = 0;
  virtual std::vector<std::string> GetSupportedLanguageNames() = 0;
  // Whether the character is a letter of the language: main letter or variant, in any case.
  virtual bool IsLetterInAlphabet(std::string_view languageCode, char16_t letter) = 0;
  // Whether all letters of the phrase belong to the language; other characters don't matter.
  virtual bool IsPhraseInAlphabet(std::string_view languageCode, std::u16string_view phrase) = 0;
};

}  // namespace game
