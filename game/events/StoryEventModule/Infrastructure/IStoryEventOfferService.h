#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Rect.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

enum class StoryEventType { Story = 0, Holiday = 1 };
enum class OpenOfferReason { Click = 0, Auto = 1 };

// Begins and ends events with their popups.
class IBaseStoryEventOfferService {
 public:
  virtual ~IBaseStoryEventOfferService() = default;
  // Whether one began; ends when its welcome popup, if wanted, has closed.
  virtual Task<bool> TryStartStoryEventIfReady(bool showWelcomePopup, StoryEventType storyEventType,
                                               CancellationToken token) = 0;
  virtual Task<bool> TryEndStoryEventIfFinished(StoryEventType storyEventType, CancellationToken token) = 0;
};
class IStoryEventOfferService : public IBaseStoryEventOfferService {};
class IHolidayStoryEventOfferService : public IBaseStoryEventOfferService {};

// Sells something for the holiday.
class IHolidayEventOfferService {
 public:
  virtual ~IHolidayEventOfferService() = default;
  virtual int64_t LastOfferShownDate() const = 0;  // Unix seconds, 0 before the first time
  virtual int64_t OfferDisplayCooldown() const = 0;
  // Ends when its popup has closed, at once where there is nothing to offer.
  virtual Task<> TryOpenOffer(OpenOfferReason reason, CancellationToken token) = 0;
};

// Lets the holiday items that a level gave fly through the lobby.
class IHolidayStoryEventLobbyItemsService {
 public:
  virtual ~IHolidayStoryEventLobbyItemsService() = default;
  virtual Task<> SpawnFlyingItemAsync(Ref<SceneObject> spawnPoint, Ref<SceneObject> targetPoint,
                                      LevelType completedLevelType, CancellationToken token) = 0;
};

// The holiday event's widget in the lobby; an offer presenter.
class IHolidayStoryEventLobbyV2WidgetPresenter {
 public:
  virtual ~IHolidayStoryEventLobbyV2WidgetPresenter() = default;
  // Nothing where no items can fly.
  virtual Ref<engine::Rect> FlyingItemSpawnPoint() const = 0;
  virtual bool HasUnclaimedRewards() const = 0;
};

}  // namespace game
