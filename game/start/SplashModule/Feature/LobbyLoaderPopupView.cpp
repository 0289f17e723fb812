#include "game/start/SplashModule/Feature/LobbyLoaderPopupView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void LobbyLoaderPopupView::Bind(Fields& fields) {
  fields("progressBar", progressBar)("progressText", progressText).Optional("animator", animator);
}

void LobbyLoaderPopupView::SetProgressBarValue(float value) {
  progressBar->SetValue(value);
  progressText->SetText(std::to_string(static_cast<int>(progressBar->Value() * 100)) + "%");
}

Task<> LobbyLoaderPopupView::CloseAsync(CancellationToken token) {
  if (!animator) return CompletedTask();
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "close", std::move(token));
}

}  // namespace game
