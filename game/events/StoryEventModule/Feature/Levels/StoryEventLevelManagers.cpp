#include "game/events/StoryEventModule/Feature/Levels/StoryEventLevelManagers.h"

namespace game {
namespace {

// That of the next level; 0 where the chapter has none.
int PriceOf(const HolidayStoryEventModel& event, const StoryEventChapterModel& chapter) {
  const auto row = static_cast<size_t>(chapter.ChapterIndex()), level = static_cast<size_t>(chapter.levelsCompleted);
  const auto& prices = event.itemsNeededForLevels;
  return row < prices.size() && level < prices[row].size() ? prices[row][level] : 0;
}

}  // namespace

int HolidayStoryEventLevelManager::GetLevelPrice(const HolidayStoryEventModel& activeStoryEvent) const {
  const StoryEventChapterModel* const chapter = activeStoryEvent.GetChapterInProgress();
  return chapter ? PriceOf(activeStoryEvent, *chapter) : 0;
}

void HolidayStoryEventLevelManager::SetNextLevelPaid() {
  Services().profile.Change<HolidayStoryEventData>(
      [](auto& data) { data.eventProgressData.lastPaidLevel = data.eventProgressData.levelsCompleted + 1; });
}

bool HolidayStoryEventLevelManager::IsItemsEnoughToStartLevel(const HolidayStoryEventModel& activeStoryEvent,
                                                              const StoryEventChapterModel& chapterModel,
                                                              int eventItemsCount, int& itemsToStartLevel) const {
  const HolidayStoryEventProgressData& progress = AllLevels().eventProgressData;
  const bool isPaid = IsLevelInProgress() || progress.lastPaidLevel > progress.levelsCompleted;
  itemsToStartLevel = isPaid ? 0 : PriceOf(activeStoryEvent, chapterModel);
  return eventItemsCount >= itemsToStartLevel || _holidayEvent.HasUnlimitedItem();
}

bool HolidayStoryEventLevelManager::CanStartCurrentLevel(const HolidayStoryEventModel& activeStoryEvent,
                                                         int eventItemsCount, int& itemsToStartLevel) const {
  itemsToStartLevel = 0;
  const StoryEventChapterModel* const chapter = activeStoryEvent.GetChapterInProgress();
  return chapter && IsItemsEnoughToStartLevel(activeStoryEvent, *chapter, eventItemsCount, itemsToStartLevel);
}

}  // namespace game
