#pragma once

#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace content {
class GlobalJourneyLevelsItem;
}

namespace game {

// Builds levels from content, and describes those of the journey without building them.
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

  // The last journey level of the language, or 0.
  virtual int GetMaxGlobalJourneyLevelNumber(const std::string& languageCode) = 0;
  // First and last number of the highest levels without a gap, or -1 and -1.
  virtual std::pair<int, int> GetHighestGlobalJourneyLoadedRange(const std::string& languageCode) = 0;
  virtual std::vector<const content::GlobalJourneyLevelsItem*> GetGlobalJourneyLevels(
      const std::string& languageCode) = 0;

  // The road from a level on, star levels included: never past the last loaded level while the player is below it, and
  // to the player's position when all are won.
  virtual std::vector<JourneyLevelModel> GetJourneyLevelsWithLevelNumberInMiddle(int levelNumber, int count,
                                                                                 const std::string& languageCode,
                                                                                 int currentLevel,
                                                                                 bool allLevelsCompleted,
                                                                                 bool isLevelChanged) = 0;
  // What is played at a position: its active star level, else its journey level.
  virtual JourneyLevelModel GetActiveJourneyLevel(int levelNumber, const std::string& languageCode) = 0;
  virtual std::string GetActiveJourneyLevelId(int level, const std::string& languageCode) = 0;
  // Gives up the star level there.
  virtual void RejectLevel(int levelNumber, const std::string& languageCode) = 0;
};

}  // namespace game
