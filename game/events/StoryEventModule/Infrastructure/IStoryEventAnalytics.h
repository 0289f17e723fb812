#pragma once

#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Tells analytics how players fare in an event. Pages are the numbers of chapters.
class IBaseStoryEventAnalytics {
 public:
  virtual ~IBaseStoryEventAnalytics() = default;
  // The event's place in the content, from 1.
  virtual void SendEventDownloaded(int eventOrder, const BaseStoryEventModel& activeStoryEvent) = 0;
  // Without a next level its number is 0 or less, and its id empty.
  virtual void SendAlbumPageShown(const BaseStoryEventModel& activeStoryEvent, int pageNumber, int eventLevel,
                                  const std::string& eventLevelId, bool isFirstShown) = 0;
  virtual void SendAlbumPictureOpen(const BaseStoryEventModel& activeStoryEvent, int pageNumber) = 0;
  virtual void SendAlbumPageAction(const BaseStoryEventModel& activeStoryEvent, int pageNumber, int eventLevel,
                                   const std::string& eventLevelId, StoryEventAlbumPageAction action) = 0;
  virtual void SendAlbumFullStory(const BaseStoryEventModel& activeStoryEvent) = 0;
  virtual void SendEventStartedPopUpShown(const BaseStoryEventModel& activeStoryEvent) = 0;
  virtual void SendEventEndedPopUpShown(const BaseStoryEventModel& activeStoryEvent, int basicLevelsCompleted,
                                        StoryEventEndPopupType endPopupType) = 0;
  virtual void SendEventEndedPopUpAction(const BaseStoryEventModel& activeStoryEvent, int basicLevelsCompleted,
                                         StoryEventEndPopupType endPopupType,
                                         StoryEventEndPopupAction endPopupAction) = 0;
  virtual void SendEventEnded(const BaseStoryEventModel& activeStoryEvent) = 0;
};

class IStoryEventAnalytics : public virtual IBaseStoryEventAnalytics {
 public:
  // With the levels won in the active event.
  virtual void TrackStoryLevelCompletion(int completeLevels) = 0;
};

class IHolidayStoryEventAnalytics : public virtual IBaseStoryEventAnalytics {
 public:
  // What the next level cost, for the two calls below.
  virtual void SetLevelPaidAmount(int amount) = 0;
  // What ordinary levels bring to the event.
  virtual void AddHolidayLevelStartParameters(AnalyticsParameters& parameters, LevelType levelType) = 0;
  virtual void AddHolidayLevelOverParameters(AnalyticsParameters& parameters, int collectedItems) = 0;
  // What is told of a gift that the player just got, by item id.
  virtual AnalyticsParameters AddGiftClaimedParameters(int eventLevel, const std::string& eventLevelId,
                                                       const std::map<std::string, int>& rewards) = 0;
  virtual void GiftConverted(int itemsConverted, int hintsReceived) = 0;
};

}  // namespace game
