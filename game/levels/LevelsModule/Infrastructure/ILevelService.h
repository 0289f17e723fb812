#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace game {

// Builds levels from content.
class ILevelService {
 public:
  virtual ~ILevelService() = default;

  // The star level that waits at this journey position, if any and not `isRandomLevel`, else the journey level itself.
  virtual std::shared_ptr<LevelModel> CreateJourneyLevel(int levelNumber, const std::string& languageCode,
                                                         bool paidEntry, bool isRandomLevel) = 0;
  virtual std::shared_ptr<LevelModel> CreateLevel(int levelNumber, const std::string& levelId,
                                                  const std::string& languageCode, bool paidEntry,
                                                  const LevelLocalizationConfig& levelLocalization,
                                                  CipherType cipherType, LevelType levelType,
                                                  MechanicType mechanics) = 0;
  virtual int GetMaxGlobalJourneyLevelNumber(const std::string& languageCode) = 0;
};

}  // namespace game
