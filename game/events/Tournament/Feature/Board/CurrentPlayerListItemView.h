#pragma once

#include "game/events/Tournament/Feature/Board/EmptyPlaceView.h"
#include "game/events/Tournament/Feature/Board/PlayersListItemView.h"

namespace game {

// The player's own row. It floats above the list, keeps to its empty place, and climbs from one to another.
class CurrentPlayerListItemView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnDisable() override { KillFollowing(); }

  PlayersListItemView& Row() const { return *row; }
  // The colours of the place that is shown and of the one that comes; only leaders have them.
  void SetPlaces(int previewPlace, int place);
  // How it lies on its place: as any other, or as a leader's before and after the climb.
  void SetIdle();
  void SetAsPlaceZero();
  void SetAsPlaceCurrent();
  void SetAnimationSpeed(float speed) {
    animator->SetSpeed(speed);
    row->SetAnimationSpeed(speed);
  }

  // It leaves the list, and comes back into it.
  Task<> PullSimpleFromListAsync(CancellationToken token) { return Play("From_simple", std::move(token)); }
  Task<> PullLeaderFromListAsync(CancellationToken token) { return Play("From_leader", std::move(token)); }
  Task<> ScrollUpFromAsync(CancellationToken token) { return Play("Scroll_up_from", std::move(token)); }
  Task<> PushLeaderIntoListAsync(bool alreadyLeader, CancellationToken token);

  // On the screen, in pixels.
  Task<> MoveToPositionAsync(engine::Vector2 position, float duration, CancellationToken token);
  // Counts from one place to the other.
  Task<> AnimatePlaceChangeAsync(int previewPlace, int accuratePlace, float duration, CancellationToken token);

  // Stays on the empty place from now on. Where that may scroll away, the row stays within `boards`, and from place 4
  // on below `bottomClampMarker`.
  void FollowEmptyPlace(Ref<EmptyPlaceView> emptyPlace, Ref<engine::Rect> boards, Ref<engine::Rect> bottomClampMarker);
  void KillFollowing() { _following.request_stop(); }

 private:
  Task<> Follow(Ref<EmptyPlaceView> emptyPlace, Ref<engine::Rect> boards, Ref<engine::Rect> bottomClampMarker,
                CancellationToken token);
  Task<> Play(engine::AnimationId trigger, CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token));
  }

  Ref<engine::Animator> animator;
  Ref<PlayersListItemView> row;
  std::vector<Asset<engine::Sprite>> leaderBackgrounds;     // of the places 1, 2 and 3
  std::vector<Ref<engine::Image>> leaderBackgroundsImages;  // of the shown place, and of the next one
  int _place = 0;
  CancellationTokenSource _following;

  static inline const ComponentClass<CurrentPlayerListItemView> registered;
};

}  // namespace game
