#include "game/base/GameCommon/Infrastructure/BaseSimpleTapPopupView.h"

#include "engine/templates/Fields.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void BaseSimpleTapPopupView::Bind(engine::Fields& fields) {
  fields("animator", animator)("closeButton", closeButton)("localizationTextComponent", localizationTextComponent);
}

engine::Task<> BaseSimpleTapPopupView::ShowAsync(engine::CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Show", std::move(token));
}

engine::Task<> BaseSimpleTapPopupView::HideAsync(engine::CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Hidden", std::move(token));
}

engine::Task<> BaseSimpleTapPopupView::WaitForClose(engine::CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  co_await closeButton->NextClick(linked.Token());
}

}  // namespace game
