#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/InputExtensions.h"

namespace game {

void InteractiveHintView::ShowHint() {
  BasicHintView::ShowHint();
  _watch.emplace();
  WatchForInteraction(_watch->get_token()).Forget();
}

void InteractiveHintView::HideHint() {
  BasicHintView::HideHint();
  if (_watch) _watch->request_stop();
}

Task<> InteractiveHintView::WatchForInteraction(CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  co_await NextPress(linked.Token());
  HintInteracted.Raise();
  if (_interaction) _interaction->SetResult();
}

Task<> InteractiveHintView::WaitForInteractionAsync(CancellationToken token) {
  if (_interaction) _interaction->SetCancelled();
  engine::CompletionSource<> interaction;
  _interaction = interaction;
  const engine::LinkedTokenSource linked(token, DestroyToken());
  co_await interaction.Wait(linked.Token());
}

}  // namespace game
