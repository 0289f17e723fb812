#pragma once

#include <optional>
#include <vector>

#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace content {
class StarLevelSettingItem;
}

namespace game {

// The star levels along the journey: extra levels that are offered before some of its levels. Where no language is
// named, the player's is meant.
class IStarLevelService {
 public:
  virtual ~IStarLevelService() = default;

  // Whether the language has star levels.
  virtual bool IsActive() const = 0;
  // Null where there is none.
  virtual const content::StarLevelSettingItem* GetStarLevelSetting() const = 0;
  virtual bool IsSupportedLanguage(const std::string& languageCode) const = 0;

  // The star level that is played before this journey level.
  virtual std::optional<JourneyLevelModel> TryGetActiveStarLevel(int levelNumber,
                                                                 const std::string& languageCode) const = 0;
  virtual std::optional<JourneyLevelModel> TryGetActiveOrCompletedStarLevel(int levelNumber,
                                                                            const std::string& languageCode) const = 0;
  virtual std::optional<JourneyLevelModel> TryGetActiveOrCompletedStarLevel(int levelNumber) const = 0;
  // The star level that the road shows there, also one that is still to be offered. At the current position that is
  // shown only on demand, and then as active if so wanted.
  virtual std::optional<JourneyLevelModel> TryGetStarLevel(int levelNumber, bool includeNotActivatedForCurrentLevel,
                                                           bool setActive) const = 0;
  // What became of a star level that the player has met.
  virtual std::optional<StarLevelModel> TryGetStarLevelProgress(const std::string& levelId) const = 0;
  virtual std::optional<StarLevelModel> TryGetStarLevelProgress(const std::string& levelId,
                                                                const std::string& languageCode) const = 0;
  // Puts the star levels of a part of the road before their journey levels.
  virtual std::vector<JourneyLevelModel> AddStarLevels(std::vector<JourneyLevelModel> window,
                                                       const std::string& languageCode,
                                                       bool includeNotActivatedForCurrentLevel) const = 0;

  // The player takes the offer.
  virtual void ActivateStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
  // The player does without it, for now; the second time for ever.
  virtual void SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) = 0;
  // Gives up the star levels that are active there. False where there were none.
  virtual bool TryRejectActiveStarLevel(int levelNumber, const std::string& languageCode) = 0;

  // Whether the next one costs no ad.
  virtual bool IsFreeStarLevelAvailable(const std::string& languageCode) const = 0;
  virtual int GetTotalCompletedStarLevels(const std::string& languageCode) const = 0;
  virtual bool IsAlreadyInteractWithStarLevels() const = 0;
  // The id that a star level has in all languages; empty where it is unknown.
  virtual std::string GetStarJourneyLevelId(const std::string& levelId) const = 0;
};

}  // namespace game
