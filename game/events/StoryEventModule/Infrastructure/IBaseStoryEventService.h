#pragma once

#include "engine/core/Task.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"

namespace game {

// Runs one event at a time: chooses it, has its assets and levels loaded, and leads it from its start to its end. What
// is called in a state that doesn't allow it changes nothing, and says so in the log.
class IBaseStoryEventService {
 public:
  virtual ~IBaseStoryEventService() = default;

  // Raised while the event is still there, whatever ends it: the last moment to pay what the player has earned.
  Event<> Ending;

  // Only the service sets it. A listener may end the event.
  virtual ReactiveProperty<StoryEventState>& State() = 0;
  // Nothing when no event is active. Changes of the event show in the same object.
  virtual std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const = 0;
  // Whether the player has ever opened an album of this kind.
  virtual bool AlbumPageShown() const = 0;
  virtual void SetAlbumPageShown() = 0;
  // The inventory item that lies on letters; empty without one.
  virtual std::string InLevelCurrencyId() const = 0;

  // Goes on with the event that the player has begun. Like the next one, it ends after a second at most: what takes
  // longer goes on by itself.
  virtual Task<> Initialize(CancellationToken token) = 0;
  // Gets the levels and assets of the active event, where they are missing, and looks whether it can begin.
  virtual Task<> TryPreloadResourcesAsync(CancellationToken token) = 0;
  // Where none is active, takes the next one that the player can play.
  virtual void TryActivateNextAvailableEvent() = 0;
  virtual void StartEvent() = 0;
  virtual void SetFullyViewedStory() = 0;
  // Lets an ended event go on for so many days from now.
  virtual void ExtendEventTime(int additionalDays) = 0;
  // For testers; in Unix seconds.
  virtual void SetEndEventTime(int64_t endTime) = 0;
  virtual void EndEvent() = 0;
};

class IStoryEventService : public virtual IBaseStoryEventService {};

class IHolidayStoryEventService : public virtual IBaseStoryEventService {
 public:
  // After the event has gone on.
  Event<> OnTimeExtended;

  virtual std::shared_ptr<const HolidayStoryEventModel> ActiveHolidayEvent() const = 0;
  // Seconds until the next holiday can begin: 0 or less where one could now, the largest number without any.
  virtual int64_t GetTimeToNextEvent() const = 0;
  // An extra day is offered only where the next holiday is at least so many seconds away.
  virtual int ExtensionPopupTimeToNextEvent() const = 0;
  // The event runs and the player has not completed it: ordinary levels bring its items.
  virtual bool CanCollectCollectibles() const = 0;
  // How many of them a won level of this type brings.
  virtual int GetItemsCountForLevelType(LevelType levelType) const = 0;
  // The player's items never run out.
  virtual bool HasUnlimitedItem() const = 0;
};

}  // namespace game
