#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"
#include "game/levels/LevelsModule/Infrastructure/ICornerPaperService.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"
#include "game/levels/LevelsModule/Infrastructure/IScratchesService.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"

namespace game {

class LevelService final : public ILevelService {
 public:
  LevelService(const LevelLocalizationProvider& levelLocalizationProvider, IAlphabetStorage& alphabetStorage,
               IAlphabetService& alphabetService, IPhraseService& phraseService, IStarLevelService& starLevelService,
               IPictureService& pictureService, ICornerPaperService& cornerPaperService,
               ILineBreakerService& lineBreakerService, IScratchesService& scratchesService)
      : _levelLocalizationProvider(levelLocalizationProvider),
        _alphabetStorage(alphabetStorage),
        _alphabetService(alphabetService),
        _phraseService(phraseService),
        _starLevelService(starLevelService),
        _pictureService(pictureService),
        _cornerPaperService(cornerPaperService),
        _lineBreakerService(lineBreakerService),
        _scratchesService(scratchesService) {}

  std::shared_ptr<LevelModel> CreateJourneyLevel(int levelNumber, const std::string& languageCode, bool paidEntry,
                                                 bool isRandomLevel) override;
  std::shared_ptr<LevelModel> CreateLevel(int levelNumber, const std::string& levelId, const std::string& languageCode,
                                          bool paidEntry, const LevelLocalizationConfig& levelLocalization,
                                          CipherType cipherType, LevelType levelType, MechanicType mechanics) override;

  int GetMaxGlobalJourneyLevelNumber(const std::string& languageCode) override {
    return _levelLocalizationProvider.GetMaxGlobalJourneyLevelNumber(languageCode);
  }
  std::pair<int, int> GetHighestGlobalJourneyLoadedRange(const std::string& languageCode) override {
    return _levelLocalizationProvider.GetHighestGlobalJourneyLoadedRange(languageCode);
  }
  std::vector<const content::GlobalJourneyLevelsItem*> GetGlobalJourneyLevels(
      const std::string& languageCode) override {
    return _levelLocalizationProvider.GetLevels<content::GlobalJourneyLevelsItem>(languageCode);
  }
  std::vector<JourneyLevelModel> GetJourneyLevelsWithLevelNumberInMiddle(int levelNumber, int count,
                                                                         const std::string& languageCode,
                                                                         int currentLevel, bool allLevelsCompleted,
                                                                         bool isLevelChanged) override;
  JourneyLevelModel GetActiveJourneyLevel(int levelNumber, const std::string& languageCode) override;
  std::string GetActiveJourneyLevelId(int level, const std::string& languageCode) override {
    return GetActiveJourneyLevel(level, languageCode).levelId;
  }
  void RejectLevel(int levelNumber, const std::string& languageCode) override {
    _starLevelService.TryRejectActiveStarLevel(levelNumber, languageCode);
  }

 private:
  std::shared_ptr<LevelModel> Build(int levelNumber, const std::string& levelId, const std::string& languageCode,
                                    bool paidEntry, const LevelLocalizationConfig& levelLocalization,
                                    CipherType cipherType, LevelType levelType, MechanicType mechanics);
  // Without an item it is a plain level that the content doesn't describe.
  JourneyLevelModel Describe(const content::GlobalJourneyLevelsItem* item, int levelNumber,
                             const std::string& languageCode, int currentLevel) const;
  // The characters that start hidden; a text that no level can be built from is refused.
  RawIndexes CipherIndices(const LevelLocalizationConfig& levelLocalization, const std::string& languageCode);

  const LevelLocalizationProvider& _levelLocalizationProvider;
  IAlphabetStorage& _alphabetStorage;
  IAlphabetService& _alphabetService;
  IPhraseService& _phraseService;
  IStarLevelService& _starLevelService;
  IPictureService& _pictureService;
  ICornerPaperService& _cornerPaperService;
  ILineBreakerService& _lineBreakerService;
  IScratchesService& _scratchesService;
};

}  // namespace game
