#include "game/duels/MultiplayerGameplay/Infrastructure/ScoreIndicatorView.h"

#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

Task<> ScoreIndicatorView::ShowAsync(std::string text, ScoreChangeType changeType, CancellationToken token) {
  amountText->SetText(text);
  return AnimatorHelpers::PlayTriggerAwaitEnd(
      animator, changeType == ScoreChangeType::Increase ? "ScoresAdded" : "ScoresLosed", std::move(token));
}

void ScoreIndicatorView::Bind(Fields& fields) { fields("animator", animator)("amountText", amountText); }

}  // namespace game
