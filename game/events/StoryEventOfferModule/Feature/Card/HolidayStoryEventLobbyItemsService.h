#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventOfferModule/Infrastructure/IStoryEventOfferService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

namespace game {

// The finds of a level as one item with their number, which flies into the event's card.
class HolidayStoryEventFlyingItemView final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetCount(int count);
  // Waits a moment, flies there in an arc and is gone.
  Task<> MoveToTargetAsync(engine::Vector2 target, CancellationToken token);

 private:
  Ref<engine::Text> itemCountText;
  float pathDuration = 1;        // seconds
  float pathArcStrength = 0.1F;  // how far the way bends
  float delayBeforeFlight = 1;   // seconds

  static inline const ComponentClass<HolidayStoryEventFlyingItemView> registered;
};

class HolidayStoryEventLobbyItemsService final : public Object, public IHolidayStoryEventLobbyItemsService {
 public:
  HolidayStoryEventLobbyItemsService(IHolidayStoryEventService& event, IRemoteResourcesGroupProvider& groups,
                                     IPopupFeedback& feedback)
      : _event(event), _groups(groups), _feedback(feedback) {}

  Task<> SpawnFlyingItemAsync(Ref<SceneObject> spawnPoint, Ref<SceneObject> targetPoint, LevelType completedLevelType,
                              CancellationToken token) override;

 private:
  IHolidayStoryEventService& _event;
  IRemoteResourcesGroupProvider& _groups;
  IPopupFeedback& _feedback;
};

}  // namespace game
