/*
 * Maps level groups and languages to the names of their content collections and back, and tidies
 * lists of level requests before use. Two constant tables hold the mappings, and the lookups scan
 * them from the top. Lookups by collection or language throw on an unknown value, so IsMapped can
 * be asked first. MergeSpecs stands apart from the tables: it takes the requests one group and
 * language at a time and joins their ranges.
 */
#include "game/levels/RuntimeConfigurationModule/Feature/LevelBatchRequest.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {
namespace {

struct GroupNames {
  LevelGroup group;
  const char* collection;
  const char* analyticsValue;
};
// Every LevelGroup needs a row here, because NamesOf dereferences its search result without an end
// check.
constexpr std::array kGroups = {
    GroupNames{LevelGroup::Journey, CmsCollections::GlobalJourneyLevelsCollection, "journey"},
    GroupNames{LevelGroup::Star, CmsCollections::StarJourneyLevelsCollection, "star"},
    GroupNames{LevelGroup::DailyChallenge, CmsCollections::DailyChallengeLevelsCollection, "daily challenge"},
    GroupNames{LevelGroup::StoryEvent, CmsCollections::StoryEventLevelsCollection, "story event"},
    GroupNames{LevelGroup::HolidayStoryEvent, CmsCollections::HolidayStoryEventLevelsCollection, "holiday story event"},
};

// Codes are matched exactly, including case, and need not resemble the collection's suffix:
// "en-gb" leads to GB and "uk" to UA.
constexpr std::pair<const char*, const char*> kTexts[] = {
    {"de", CmsCollections::LevelLocalizationDECollection},    {"en", CmsCollections::LevelLocalizationENCollection},
    {"es", CmsCollections::LevelLocalizationESCollection},    {"fr", CmsCollections::LevelLocalizationFRCollection},
    {"en-gb", CmsCollections::LevelLocalizationGBCollection}, {"it", CmsCollections::LevelLocalizationITCollection},
    {"pt", CmsCollections::LevelLocalizationPTCollection},    {"tr", CmsCollections::LevelLocalizationTRCollection},
    {"uk", CmsCollections::LevelLocalizationUACollection},
};

const GroupNames& NamesOf(LevelGroup group) { return *std::ranges::find(kGroups, group, &GroupNames::group); }

}  // namespace

std::vector<LevelBatchRequest> MergeSpecs(const std::vector<LevelBatchRequest>& specs) {
  std::vector<LevelBatchRequest> merged;
  std::vector<LevelBatchRequest> left = specs;
  std::erase_if(left, [](const LevelBatchRequest& spec) { return spec.count < 1; });
  while (!left.empty()) {
    // Moves all requests with the group and language of the first one to the front. The first is
    // captured by copy, since the partition moves the elements while comparing. Stability keeps
    // the rest in order, so groups come out in the order in which they first appear.
    const auto others = std::stable_partition(left.begin(), left.end(), [first = left.front()](const auto& spec) {
      return spec.group == first.group && spec.languageCode == first.languageCode;
    });
    // With starts ascending, each request has to be compared only with the last merged range.
    std::stable_sort(left.begin(), others, [](const auto& a, const auto& b) { return a.startIndex < b.startIndex; });
    // Marks where this group and language begin in the result, so that its first request is not
    // joined to a range of the previous one.
    const size_t begin = merged.size();
    for (auto spec = left.begin(); spec != others; ++spec) {
      // Only a real gap starts a new range. Start 0 with count 10, then 10 with 5, then 20 with 5
      // give 0 with 15 and 20 with 5.
      if (merged.size() == begin || merged.back().startIndex + merged.back().count < spec->startIndex)
        merged.push_back(*spec);
      else
        merged.back().count = std::max(merged.back().count, spec->startIndex + spec->count - merged.back().startIndex);
    }
    left.erase(left.begin(), others);
  }
  return merged;
}

// Both parts must be known: the collection as one of level groups and the language as one with
// texts.
bool IsMapped(const std::string& collection, const std::string& languageCode) {
  return Contains(kGroups, collection, &GroupNames::collection) &&
         std::ranges::any_of(kTexts, [&](const auto& text) { return text.first == languageCode; });
}

std::string ToCollectionName(LevelGroup group) { return NamesOf(group).collection; }

std::string ToCollectionName(const std::string& languageCode) {
  for (const auto& [code, collection] : kTexts)
    if (code == languageCode) return collection;
  throw std::out_of_range("Collection for language " + languageCode + " is not mapped");
}

LevelGroup ToLevelGroup(const std::string& collection) {
  for (const GroupNames& names : kGroups)
    if (names.collection == collection) return names.group;
  throw std::out_of_range("Level group for collection " + collection + " is not mapped");
}

LevelGroup ToLevelGroup(LevelType levelType) {
  switch (levelType) {
    case LevelType::Star:
      return LevelGroup::Star;
    case LevelType::DailyChallenge:
      return LevelGroup::DailyChallenge;
    case LevelType::StoryEvent:
      return LevelGroup::StoryEvent;
    case LevelType::HolidayStoryEvent:
      return LevelGroup::HolidayStoryEvent;
    // Basic and Hard levels share the Journey group, so converting a type to a group loses that
    // difference.
    default:
      return LevelGroup::Journey;
  }
}

std::string ToAnalyticsValue(LevelGroup group) { return NamesOf(group).analyticsValue; }

}  // namespace game
