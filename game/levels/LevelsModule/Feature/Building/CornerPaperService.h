#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Infrastructure/ICornerPaperService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

class CornerPaperService final : public ICornerPaperService {
 public:
  CornerPaperService(IAlphabetStorage& alphabetStorage, const GameplaySettings& gameplaySettings)
      : _alphabetStorage(alphabetStorage), _gameplaySettings(gameplaySettings) {}

  RawIndexes ModifyCipher(RawIndexes& cipherIndices, std::u16string_view phrase, const std::string& languageCode,
                          MechanicType mechanics) override;
  std::optional<CornerPaperModel> CreateModel(MechanicType mechanics, const RawIndexes& initialOpenedLetters) override;

 private:
  bool IsAvailable(MechanicType mechanics) const {
    return Has(mechanics, MechanicType::CornerPaper) && _gameplaySettings->CornerpaperMechanic() == 1;
  }

  IAlphabetStorage& _alphabetStorage;
  const GameplaySettings& _gameplaySettings;
};

}  // namespace game
