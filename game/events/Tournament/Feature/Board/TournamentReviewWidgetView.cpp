#include "game/events/Tournament/Feature/Board/TournamentReviewWidgetView.h"

#include "engine/animation/Tween.h"
#include "engine/templates/Fields.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void TournamentReviewWidgetView::Bind(Fields& fields) {
  fields("animator", animator)("flyingCup", flyingCup)("targetCup", targetCup);
  fields("playButtonContainer", playButtonContainer)("locker", locker)("tapToContinueButton", tapToContinueButton);
  fields("closeButton", closeButton)("streaksPanelView", streaksPanelView)("playersListVIew", playersListVIew);
  fields("tournamentName", tournamentName)("timer", timer);
}

void TournamentReviewWidgetView::SetInWinPopup(bool isInWinPopup) {
  closeButton->Owner().SetActive(!isInWinPopup);
  playButtonContainer->SetActive(!isInWinPopup);
  tapToContinueButton->Owner().SetActive(isInWinPopup);
}

Task<> TournamentReviewWidgetView::ShowAsync(CancellationToken token) {
  streaksPanelView->ShowAsync(token).Forget();
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Show", std::move(token));
}

Task<> TournamentReviewWidgetView::CloseAsync(CancellationToken token) {
  closeButton->SetInteractable(false);
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Close", std::move(token));
}

Task<> TournamentReviewWidgetView::ScrollAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Blur_Scroll", std::move(token));
}

Task<> TournamentReviewWidgetView::FlyCupAsync(CancellationToken token) {
  constexpr float kFlyCupDuration = 0.5f;
  const std::optional<engine::Vector2> start = streaksPanelView->CurrentCupPosition();
  if (!start) co_return;
  flyingCup->Owner().SetActive(true);
  const ActionDisposable landed([this] {
    if (flyingCup) flyingCup->Owner().SetActive(false);
  });
  flyingCup->SetWorldPosition(*start);
  const engine::Property<engine::Vector2> position(*flyingCup, &engine::Rect::WorldPosition,
                                                   &engine::Rect::SetWorldPosition);
  co_await engine::Await(engine::Tween::To(position, targetCup->WorldPosition(), kFlyCupDuration), token);
}

void TournamentReviewWidgetView::ForceAnimations() {
  streaksPanelView->ForceAnimations();
  playersListVIew->ForceAnimations();
}

void TournamentReviewWidgetView::ResetForcingAnimations() {
  streaksPanelView->ResetForcingAnimations();
  playersListVIew->ResetForcingAnimations();
}

}  // namespace game
