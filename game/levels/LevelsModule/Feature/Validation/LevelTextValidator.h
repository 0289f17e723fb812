#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/levels/LevelsModule/Infrastructure/ToLevelLocalizationConfig.h"

namespace game {

// The mistakes in one text.
std::vector<std::string> ValidateLevelText(const std::string& id, const LevelLocalizationConfig& text,
                                           const std::string& languageCode, IAlphabetStorage& alphabetStorage);

template <class Collection>
class LevelTextsValidator final : public IConfigValidator<Collection> {
 public:
  LevelTextsValidator(std::string languageCode, IAlphabetStorage& alphabetStorage)
      : _languageCode(std::move(languageCode)), _alphabetStorage(alphabetStorage) {}

  std::vector<std::string> Validate(const Collection& collection) const override {
    std::vector<std::string> messages;
    for (const auto& item : collection)
      for (std::string& message :
           ValidateLevelText(item.Id(), ToLevelLocalizationConfig(item), _languageCode, _alphabetStorage))
        messages.push_back(std::move(message));
    return messages;
  }

 private:
  const std::string _languageCode;
  IAlphabetStorage& _alphabetStorage;
};

}  // namespace game
