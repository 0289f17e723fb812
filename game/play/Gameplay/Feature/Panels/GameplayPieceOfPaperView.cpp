#include "game/play/Gameplay/Feature/Panels/GameplayPieceOfPaperView.h"

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void GameplayPieceOfPaperView::Bind(Fields& fields) { fields("animator", animator)("text", text); }

void GameplayPieceOfPaperView::Initialize(const std::string& letters, PaperState state) {
  text->SetText(letters);
  SetTrigger(state == PaperState::Completed ? "Hidden" : "Idle");
}

Task<> GameplayPieceOfPaperView::PlayPaperTransitionAnimationAsync(CancellationToken token) {
  SetTrigger("Transition");
  const engine::LinkedTokenSource source = CreateLinkedTokenSource(token, DestroyToken());
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, source.Token());
}

void GameplayPieceOfPaperView::SetTrigger(engine::AnimationId trigger) {
  animator->ResetAllTriggers();
  animator->SetTrigger(trigger);
}

}  // namespace game
