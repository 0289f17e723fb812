#include "game/play/Gameplay/Feature/Panels/GameplayPieceOfPaperView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void GameplayPieceOfPaperView::Bind(Fields& fields) { fields("animator", animator)("text", text); }

void GameplayPieceOfPaperView::Initialize(const std::string& letters, PaperState state) {
  text->SetText(letters);
  animator->ResetAllTriggers();
  animator->SetTrigger(state == PaperState::Completed ? "Hidden" : "Idle");
}

Task<> GameplayPieceOfPaperView::PlayPaperTransitionAnimationAsync(CancellationToken token) {
  animator->ResetAllTriggers();
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Transition", std::move(token));
}

}  // namespace game
