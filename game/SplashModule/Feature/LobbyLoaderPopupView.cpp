/*
 * Drives the lobby loader popup: shows the progress as a bar and a percentage, and plays the
 * closing animation if the template has an animator.
 */
#include "game/SplashModule/Feature/LobbyLoaderPopupView.h"

#include "engine/templates/Template.h"
#include "game/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

static const engine::ComponentClass<LobbyLoaderPopupView> registered;

namespace {

const engine::AnimationId kClose = "close";

engine::Task<> PlayClosing(engine::Ref<engine::Animator> animator, engine::CancellationToken token,
                           engine::CancellationToken destroyToken) {
  // Lives in the coroutine's frame, so the linked token lasts through the wait below. The caller's
  // token or the view's destruction can end that wait.
  const engine::LinkedTokenSource source(std::move(token), std::move(destroyToken));
  animator->SetTrigger(kClose);
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, source.Token());
}

}  // namespace

void LobbyLoaderPopupView::Bind(engine::Fields& fields) {
  fields("progressBar", progressBar)("progressText", progressText).Optional("animator", animator);
}

void LobbyLoaderPopupView::SetProgressBarValue(float value) {
  progressBar->SetValue(value);
  // Reads the value back from the bar, so both show the same. The cast drops the fraction: 0.559
  // gives 55%.
  progressText->SetText(std::to_string(static_cast<int>(progressBar->Value() * 100)) + "%");
}

engine::Task<> LobbyLoaderPopupView::CloseAsync(engine::CancellationToken token) {
  if (!animator) return engine::CompletedTask();
  return PlayClosing(animator, std::move(token), DestroyToken());
}

}  // namespace game
