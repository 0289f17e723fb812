#pragma once

#include "game/online/Configurations/Infrastructure/ConfigurationCollection.h"
#include "game/online/Configurations/Infrastructure/ConfigurationSettings.h"
#include "game/online/Configurations/Infrastructure/MergeableCollection.h"

// Every configuration of the game: settings are one message, collections hold items, levels are items in a fixed order.
// The schemas are in protocol/content; whoever reads a configuration includes its message too:
//   #include "content/OffersCollection.pb.h"
// clang-format off
#define FOR_EACH_CONFIGURATION(Settings, Collection, Levels) \
  Settings(LanguageSettings) \
  Settings(AdUnitsSettings) \
  Settings(AdsArraySettings) \
  Settings(AdsSettings) \
  Settings(GameplayArraySettings) \
  Settings(GameplaySettings) \
  Settings(ZephraneSettings) \
  Settings(AppsFlyerSettings) \
  Collection(StoreConfigs) \
  Collection(DailyMissionsBalance) \
  Collection(JourneyNotificator) \
  Collection(RemoteResource) \
  Collection(RewardSource) \
  Collection(BadWords) \
  Levels(GlobalJourneyLevels) \
  Levels(StarJourneyLevels) \
  Levels(DailyChallengeLevels) \
  Levels(StoryEventLevels) \
  Levels(HolidayStoryEventLevels) \
  Collection(LevelLocalizationDE) \
  Collection(LevelLocalizationEN) \
  Collection(LevelLocalizationES) \
  Collection(LevelLocalizationFR) \
  Collection(LevelLocalizationGB) \
  Collection(LevelLocalizationIT) \
  Collection(LevelLocalizationPT) \
  Collection(LevelLocalizationTR) \
  Collection(LevelLocalizationUA) \
  Collection(Offers) \
  Collection(Localization) \
  Collection(AdUnitConfigs) \
  Collection(LanguageConditions) \
  Collection(LevelReward) \
  Collection(MultiplayerGlobalLevels) \
  Collection(MultiplayerLevelEN) \
  Collection(StarLevelSetting) \
  Collection(StoryEventChapter) \
  Collection(StoryEvent) \
  Collection(HolidayStoryEvent) \
  Collection(Tournaments)
// clang-format on

#define DECLARE_SETTINGS(Name) class Name;
#define DECLARE_COLLECTION(Name) class Name##Container;
namespace content {
FOR_EACH_CONFIGURATION(DECLARE_SETTINGS, DECLARE_COLLECTION, DECLARE_COLLECTION)
}
#undef DECLARE_SETTINGS
#undef DECLARE_COLLECTION

namespace game {

// The classes that services ask the container for: `const OffersCollection& offers`.
#define SETTINGS_CLASS(Name) using Name = ConfigurationSettings<content::Name>;
#define COLLECTION_CLASS(Name) using Name##Collection = ConfigurationCollection<content::Name##Container>;
#define LEVELS_CLASS(Name) using Name##Collection = MergeableCollection<content::Name##Container>;
FOR_EACH_CONFIGURATION(SETTINGS_CLASS, COLLECTION_CLASS, LEVELS_CLASS)
#undef SETTINGS_CLASS
#undef COLLECTION_CLASS
#undef LEVELS_CLASS

// The names by which the configuration server knows them.
struct CmsCollections {
#define SETTINGS_NAME(Name) static constexpr char Name[] = #Name;
#define COLLECTION_NAME(Name) static constexpr char Name##Collection[] = #Name "Collection";
  FOR_EACH_CONFIGURATION(SETTINGS_NAME, COLLECTION_NAME, COLLECTION_NAME)
#undef SETTINGS_NAME
#undef COLLECTION_NAME
};

}  // namespace game
