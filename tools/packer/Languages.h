#pragma once

#include <string>

namespace packer {

// A language of the game, and how the configurations call it.
struct Language {
  std::string code;
  std::string texts;    // the configuration of its level texts
  std::string levelId;  // the field of a level that names its text
  std::string column;   // the field of an interface text
};

inline const Language kLanguages[] = {
    {"en", "LevelLocalizationENCollection", "levelIdEn", "en"},
    {"en-gb", "LevelLocalizationGBCollection", "levelIdGB", "engb"},
    {"de", "LevelLocalizationDECollection", "levelIdDe", "de"},
    {"es", "LevelLocalizationESCollection", "levelIdEs", "es"},
    {"fr", "LevelLocalizationFRCollection", "levelIdFr", "fr"},
    {"it", "LevelLocalizationITCollection", "levelIdIT", "it"},
    {"pt", "LevelLocalizationPTCollection", "levelIdPt", "pt"},
    {"tr", "LevelLocalizationTRCollection", "levelIdTR", "tr"},
    {"uk", "LevelLocalizationUACollection", "levelIdUA", "uk"},
};

// The configurations whose entries are levels.
inline const std::string kJourney = "GlobalJourneyLevelsCollection";
inline const std::string kStar = "StarJourneyLevelsCollection";
inline const std::string kDaily = "DailyChallengeLevelsCollection";
inline const std::string kLevelIndexes[] = {kJourney, kStar, kDaily, "StoryEventLevelsCollection",
                                            "HolidayStoryEventLevelsCollection"};

// The phrases of duels, which exist in English only. Each is a level of its own.
inline const std::string kDuels = "MultiplayerLevelENCollection";

}  // namespace packer
