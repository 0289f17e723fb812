#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"
#include "game/levels/LevelsModule/Infrastructure/IScratchesService.h"

namespace game {

class LevelDataConverter final : public ILevelDataConverter {
 public:
  LevelDataConverter(IAlphabetStorage& alphabetStorage, IPhraseService& phraseService, IPictureService& pictureService,
                     ILineBreakerService& lineBreakerService, IScratchesService& scratchesService)
      : _alphabetStorage(alphabetStorage),
        _phraseService(phraseService),
        _pictureService(pictureService),
        _lineBreakerService(lineBreakerService),
        _scratchesService(scratchesService) {}

  LevelProgressData ConvertToProgressData(const LevelModel& level) override;
  std::shared_ptr<LevelModel> ConvertToModel(const LevelProgressData& data) override;
  void UpdateLevelProgress(LevelProgressData& data, const LevelModel& level) override;

 private:
  std::vector<PhraseLetterModel> RestoreLetters(const std::vector<PhraseLetterData>& data, std::u16string_view text,
                                                const std::vector<std::u16string>& lines,
                                                const std::string& languageCode,
                                                const AlphabetLettersWithDiacritics& alphabetLetters);

  IAlphabetStorage& _alphabetStorage;
  IPhraseService& _phraseService;
  IPictureService& _pictureService;
  ILineBreakerService& _lineBreakerService;
  IScratchesService& _scratchesService;
};

}  // namespace game
