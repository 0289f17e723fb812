/*
 * Shows a level's finds as one item that flies from a spawn point to a target in the lobby. The
 * service checks that collecting is possible, creates the item from the event's preloaded assets,
 * sets its number and awaits the flight. The view runs the animation and destroys its own object
 * at the end, whether the flight finished or was cancelled.
 */
#include "game/events/StoryEventOfferModule/Feature/Card/HolidayStoryEventLobbyItemsService.h"

#include "engine/animation/Tween.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"

namespace game {

void HolidayStoryEventFlyingItemView::Bind(Fields& fields) {
  fields("itemCountText", itemCountText).Optional("pathDuration", pathDuration);
  fields.Optional("pathArcStrength", pathArcStrength).Optional("delayBeforeFlight", delayBeforeFlight);
}

void HolidayStoryEventFlyingItemView::SetCount(int count) { itemCountText->SetText("+" + std::to_string(count)); }

Task<> HolidayStoryEventFlyingItemView::MoveToTargetAsync(engine::Vector2 target, CancellationToken token) {
  const engine::Property<engine::Vector2> place(GetRect(), &engine::Rect::WorldPosition,
                                                &engine::Rect::SetWorldPosition);
  const engine::Vector2 start = GetRect().WorldPosition();
  engine::Vector2 middle = (start + target) * 0.5F;
  // Pulls the middle of the way towards x = 0 by the given share: with x from 2 to 6 and a
  // strength of 0.1, it moves from 4 to 3.6.
  middle.x -= pathArcStrength * middle.x;
  const std::vector<engine::Vector2> way = {start, middle, target};
  engine::Tween flight = engine::Tween::Path(place, way, pathDuration).SetDelay(delayBeforeFlight);
  // The flight stops when the caller cancels or when this component is destroyed, whichever comes
  // first.
  const engine::LinkedTokenSource source = CreateLinkedTokenSource(std::move(token), DestroyToken());
  // Fetched before the wait, because the component may be gone after it; from there on only locals
  // are used.
  const Ref<SceneObject> item = Owner();
  // Quiet turns a cancellation into a flag, so that the item is removed first and the exception
  // thrown afterwards.
  const bool isCancelled = co_await engine::Quiet(engine::Await(flight, source.Token(), engine::OnCancel::Kill));
  if (item) item->Destroy();
  if (isCancelled) throw engine::OperationCanceledException();
}

Task<> HolidayStoryEventLobbyItemsService::SpawnFlyingItemAsync(Ref<SceneObject> spawnPoint,
                                                                Ref<SceneObject> targetPoint,
                                                                LevelType completedLevelType, CancellationToken token) {
  if (!_event.CanCollectCollectibles()) co_return;
  const auto event = _event.ActiveHolidayEvent();
  const Ref<HolidayStoryEventFlyingItemView> item =
      _groups.GetGroup(event->remoteResourcesGroup)
          .InstantiatePreloadedGameObject<HolidayStoryEventFlyingItemView>(
              HolidayStoryEventRemoteResourceNames::LobbyFlyingItem, spawnPoint);
  if (!item) co_return;
  item->SetCount(event->GetItemsCountForLevelType(completedLevelType));
  co_await item->MoveToTargetAsync(targetPoint->GetRect().WorldPosition(), token);
  // Reached only after a completed flight, as a cancelled one leaves by exception in the line
  // before.
  _feedback.Play("", VibrationPattern::LightImpact);
}

}  // namespace game
