#pragma once

#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/Configure.h"

namespace game {

// A holiday of two chapters, of two levels and of one. Its levels cost 0, 4 and 6 items.
struct SmallFair {
  std::string dateStart = "01-06-26 00:00:00", dateEnd = "22-06-26 00:00:00";
  int itemsPerLevel = 3;
  std::string name = "Fair";  // that of a real group of assets, where a test looks at them

  std::string ToJson() const {
    const std::string items = std::to_string(itemsPerLevel);
    return R"({"id": "Fair until )" + dateEnd + R"(", "name": ")" + name + R"(", "remoteResourcesGroup": ")" + name +
           R"(",
        "currency": "Hallowin_HE_currency", "dateStart": ")" +
           dateStart + R"(", "dateEnd": ")" + dateEnd + R"(",
        "startConditions": "{\"levelCompleted\": 3, \"TimeToEventEnd\": 1000}", "languagesAvailable": ["en"],
        "firstLevelId": "1se", "giftTutor": 10, "giftWidgetTimer": 3600, "giftWidgetItems": 2,
        "itemsPerLevel": "[{\"levelType\": \"Basic\", \"items\": )" +
           items + R"(},
                           {\"levelType\": \"HolidayStoryEvent\", \"items\": 0}]",
        "itemsToStartLevel": "[[0, 4], [6]]",
        "itemsExchangeRate": "[{\"type\": \"paid\", \"rate\": 0.4}, {\"type\": \"free\", \"rate\": 0.1}]",
        "rewards": "[{\"chapter\": 1, \"rewards\": [{\"itemId\": \"booster/openLetter\", \"amount\": 1}]},
                     {\"chapter\": 2, \"rewards\": [{\"itemId\": \"booster/openLetter\", \"amount\": 2}]}]"})";
  }
  static std::string Chapters(const std::string& event) {
    const std::string begin = R"({"storyEventName": ")" + event + R"(", "id": ")" + event;
    return begin +
           R"(2", "chapterNumber": 2, "imagePieces": [1], "chapterTextEn": "The end", "chapterTextDe": "Ende"},)" +
           begin +
           R"(1", "chapterNumber": 1, "imagePieces": [1, 1], "chapterTextEn": "It began", "chapterTextDe": "Es begann"})";
  }
  // Those of a story "Spring", too.
  std::string AllChapters() const { return "[" + Chapters("Spring") + "," + Chapters(name) + "]"; }
};

// Lets the player be in the middle of such a holiday, without its assets.
inline void PlaySmallFair(engine::Container& project, const SmallFair& fair = {}, int levelsWon = 0) {
  const engine::LogCapture missingAssets;
  Configure(project, "HolidayStoryEventCollection", "[" + fair.ToJson() + "]");
  Configure(project, "StoryEventChapterCollection", fair.AllChapters());
  IUserProfileSettings& settings = project.Resolve<IUserProfileSettings>();
  if (settings.LanguageCode().empty()) settings.SetLanguageCode("en");
  IRemoteResourcesGroupProvider& groups = project.Resolve<IRemoteResourcesGroupProvider>();
  if (!groups.HasGroup(fair.name)) groups.GetGroup(fair.name).State().SetValue(RemoteResourcesGroupState::Loaded);
  ILevelProgressManager& journey = project.Resolve<ILevelProgressManager>();
  if (journey.CompletedLevels() < 3) journey.SetTotalCompletedLevels(3);
  HolidayStoryEventData data;
  data.eventProgressData.eventName = fair.name;
  data.eventProgressData.levelsCompleted = levelsWon;
  data.eventProgressData.eventEndTime = std::numeric_limits<int32_t>::max();
  project.Resolve<IUserProfile>().Set(data);
  IHolidayStoryEventService& service = project.Resolve<IHolidayStoryEventService>();
  service.Initialize({}).Forget();
  Loop::RunUntil([&] { return service.State().Value() == StoryEventState::EventInProgress; }, 5);
}

}  // namespace game
