#pragma once

#include "content/HolidayStoryEventItem.pb.h"
#include "content/StoryEventChapterCollection.pb.h"
#include "content/StoryEventItem.pb.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

// Turns the events of the content into models. What can't be played throws, with the reason.
namespace game {

// The chapter's text in the language; an unknown language is an error.
const std::string& GetStoryEventChapterText(const content::StoryEventChapterItem& item,
                                            const std::string& languageCode);

// "12se" and "12" are 11: the place of the event's first level, counted from 0.
int ParseLevelIndex(const std::string& id);

// "24-12-26 08:00:00", day first.
DateTime ParseHolidayDate(const std::string& text);
std::string WriteHolidayDate(DateTime date);

// Nothing is won yet.
std::shared_ptr<StoryEventModel> ToModel(const content::StoryEventItem& item,
                                         const StoryEventChapterCollection& chapters, const std::string& languageCode);
std::shared_ptr<HolidayStoryEventModel> ToModel(const content::HolidayStoryEventItem& item,
                                                const StoryEventChapterCollection& chapters,
                                                const std::string& languageCode);

// Gives the event's chapters their texts in another language.
void Translate(BaseStoryEventModel& event, const StoryEventChapterCollection& chapters,
               const std::string& languageCode);

}  // namespace game
