#include "game/play/Gameplay/Feature/Panels/GameplayPictureView.h"

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void GameplayPictureView::Bind(Fields& fields) {
  fields("pictureAnimator", pictureAnimator)("phraseAnimator", phraseAnimator)("pictureImage", pictureImage);
  fields("gameplayPhraseView", gameplayPhraseView);
}

Task<> GameplayPictureView::PlayAsync(Ref<engine::Animator> animator, engine::AnimationId trigger,
                                      CancellationToken token) {
  animator->SetTrigger(trigger);
  const engine::LinkedTokenSource source = CreateLinkedTokenSource(token, DestroyToken());
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, source.Token());
}

}  // namespace game
