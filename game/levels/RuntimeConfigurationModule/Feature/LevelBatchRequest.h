#pragma once

#include <string>
#include <vector>

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/LevelGroup.h"

namespace game {

// Levels of a group by their place, with their texts in one language.
struct LevelBatchRequest {
  LevelGroup group = LevelGroup::Journey;
  std::string languageCode;
  int startIndex = 0;
  int count = 0;

  bool operator==(const LevelBatchRequest&) const = default;
};

// Joins what overlaps or touches in one group and language, and leaves out what is empty.
std::vector<LevelBatchRequest> MergeSpecs(const std::vector<LevelBatchRequest>& specs);

// Whether this version of the game has such levels in such a language.
bool IsMapped(const std::string& collection, const std::string& languageCode);
// The configurations that hold a group's levels and a language's texts.
std::string ToCollectionName(LevelGroup group);
std::string ToCollectionName(const std::string& languageCode);
// The group whose levels a configuration holds.
LevelGroup ToLevelGroup(const std::string& collection);
LevelGroup ToLevelGroup(LevelType levelType);
std::string ToAnalyticsValue(LevelGroup group);

}  // namespace game
