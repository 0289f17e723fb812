#pragma once

#include <string_view>

#include "game/levels/AlphabetProviderModule/Infrastructure/AlphabetData.h"

namespace game {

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
