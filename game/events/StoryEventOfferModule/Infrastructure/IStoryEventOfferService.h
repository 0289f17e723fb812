#pragma once

#include "engine/scene/Rect.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

// Events as offers, with what the lobby shows of them.
namespace game {

// Begins and ends events with their popups. `storyEventType` says whose popups; the event is always the service's own.
class IBaseStoryEventOfferService : public IOfferService {
 public:
  // Whether one began; ends when its welcome popup, if wanted, has closed.
  virtual Task<bool> TryStartStoryEventIfReady(bool showWelcomePopup, StoryEventType storyEventType,
                                               CancellationToken token) = 0;
  // Whether one ended. Waits until no album is open; whoever asks meanwhile waits for the same end.
  virtual Task<bool> TryEndStoryEventIfFinished(StoryEventType storyEventType, CancellationToken token) = 0;
  // Opens the event's album, and ends when that has closed.
  virtual Task<> OpenAlbum(StoryEventType storyEventType, CancellationToken token) = 0;
};
class IStoryEventOfferService : public IBaseStoryEventOfferService {};
class IHolidayStoryEventOfferService : public IBaseStoryEventOfferService {};

// Lets the holiday items that a level gave fly through the lobby.
class IHolidayStoryEventLobbyItemsService {
 public:
  virtual ~IHolidayStoryEventLobbyItemsService() = default;
  virtual Task<> SpawnFlyingItemAsync(Ref<SceneObject> spawnPoint, Ref<SceneObject> targetPoint,
                                      LevelType completedLevelType, CancellationToken token) = 0;
};

// The holiday event's card in the lobby; an offer presenter.
class IHolidayStoryEventLobbyV2WidgetPresenter {
 public:
  virtual ~IHolidayStoryEventLobbyV2WidgetPresenter() = default;
  // Nothing where no items can fly.
  virtual Ref<engine::Rect> FlyingItemSpawnPoint() const = 0;
  virtual bool HasUnclaimedRewards() const = 0;
};

}  // namespace game
