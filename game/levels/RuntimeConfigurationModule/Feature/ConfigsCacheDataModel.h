#pragma once

#include "game/player/UserProfile/Infrastructure/ConfigsCacheData.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Remembers which levels the configuration's cache holds, in the player's profile.
class ConfigsCacheDataModel {
 public:
  explicit ConfigsCacheDataModel(IUserProfile& userProfile) : _userProfile(userProfile) {}

  int TotalFetchedLevelConfigs() const { return Data().totalFetchedLevelConfigs; }
  void IncrementTotalFetchedLevelConfigs();

  const std::vector<ConfigCacheRangeRecord>& AllRanges() const { return Data().rangeRecords; }
  // Whether one of the ranges holds all of it.
  bool ContainsRange(const std::string& configName, const std::string& languageCode, int start, int count) const;
  // Joins it with the ranges that it overlaps or touches. Without a count it stands for the whole configuration.
  void MergeRanges(const std::string& configName, const std::string& languageCode, int start, int count);
  // Forgets all ranges of a configuration in a language.
  void RemovePackRanges(const std::string& configName, const std::string& languageCode);

 private:
  const ConfigsCacheData& Data() const { return _userProfile.Get<ConfigsCacheData>(); }

  IUserProfile& _userProfile;
};

}  // namespace game
