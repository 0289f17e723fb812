#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"

namespace game {

// Reads the alphabets from the content when they are first asked for.
class AlphabetStorage final : public IAlphabetStorage {
 public:
  const AlphabetData* GetAlphabetDataByLanguageCode(std::string_view languageCode) override;
  const std::vector<AlphabetData>& GetAllAlphabetsData() override;
  std::vector<std::string> GetSupportedLanguageCodes() override;
  std::vector<std::string> GetSupportedLanguageNames() override;
  bool IsLetterInAlphabet(std::string_view languageCode, char16_t letter) override;
  bool IsPhraseInAlphabet(std::string_view languageCode, std::u16string_view phrase) override;

 private:
  void Load();

  std::vector<AlphabetData> _alphabets;
};

}  // namespace game
