#include "game/online/ProjectItems/Infrastructure/ConfigBatchRequestFactory.h"

#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

ConfigBatchRequest ConfigBatchRequestFactory::Build() {
  // In the order in which the address of the download names them.
  ConfigBatchRequest request;
  for (const char* name : {
           CmsCollections::AdUnitsSettings,
           CmsCollections::AdsArraySettings,
           CmsCollections::LanguageSettings,
           CmsCollections::AdsSettings,
           CmsCollections::GameplayArraySettings,
           CmsCollections::GameplaySettings,
           CmsCollections::ZephraneSettings,
           CmsCollections::AppsFlyerSettings,
           CmsCollections::OffersCollection,
           CmsCollections::LocalizationCollection,
           CmsCollections::LanguageConditionsCollection,
           CmsCollections::StoreConfigsCollection,
           CmsCollections::AdUnitConfigsCollection,
           CmsCollections::DailyMissionsBalanceCollection,
           CmsCollections::JourneyNotificatorCollection,
           CmsCollections::RemoteResourceCollection,
           CmsCollections::RewardSourceCollection,
           CmsCollections::BadWordsCollection,
           CmsCollections::LevelRewardCollection,
           CmsCollections::MultiplayerGlobalLevelsCollection,
           CmsCollections::MultiplayerLevelENCollection,
           CmsCollections::StarLevelSettingCollection,
           CmsCollections::StoryEventChapterCollection,
           CmsCollections::StoryEventCollection,
           CmsCollections::HolidayStoryEventCollection,
           CmsCollections::TournamentsCollection,
       })
    request.AddCollection(name);
  return request;
}

}  // namespace game
