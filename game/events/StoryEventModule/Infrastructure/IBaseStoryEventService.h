#pragma once

#include <memory>
#include <string>

#include "engine/core/Task.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

struct BaseStoryEventModel {
  virtual ~BaseStoryEventModel() = default;

  std::string eventName;             // part of the ids of the event's texts
  std::string remoteResourcesGroup;  // the asset group with the event's pictures and music; may be empty
};

struct HolidayStoryEventModel : BaseStoryEventModel {};

enum class StoryEventState {
  WaitingForNextEvent,
  PreloadingBundles,
  PreloadingResources,
  WaitingForEventConditions,
  EventReadyToStart,
  EventInProgress,
  EventEnded,
  EventCompleted
};

// What story events and holiday events have in common.
class IBaseStoryEventService {
 public:
  virtual ~IBaseStoryEventService() = default;
  virtual const ReactiveProperty<StoryEventState>& State() const = 0;
  // Goes on with the event that the player has begun.
  virtual Task<> Initialize(CancellationToken token) = 0;
  // Nothing when no event is active.
  virtual std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const = 0;
  // Where none is active, takes the next one that the player can play.
  virtual void TryActivateNextAvailableEvent() = 0;
  // Gets the levels and pictures of the active event, where they are missing.
  virtual Task<> TryPreloadResourcesAsync(CancellationToken token) = 0;
};

class IStoryEventService : public IBaseStoryEventService {};
class IHolidayStoryEventService : public IBaseStoryEventService {
 public:
  // The event runs and the player has not completed it: ordinary levels bring its items.
  virtual bool CanCollectCollectibles() const = 0;
  // The inventory item that lies on their letters; empty without an event.
  virtual std::string InLevelCurrencyId() const = 0;
  // How many of them a won level of this type brings.
  virtual int GetItemsCountForLevelType(LevelType levelType) const = 0;
};

}  // namespace game
