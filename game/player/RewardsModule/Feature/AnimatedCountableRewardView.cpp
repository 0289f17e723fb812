#include "game/player/RewardsModule/Feature/AnimatedCountableRewardView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void AnimatedCountableRewardView::Bind(Fields& fields) {
  BaseRewardView::Bind(fields);
  fields("animator", animator).Optional("amountText", amountText).Optional("shine", shine);
}

void AnimatedCountableRewardView::SetRewardAmount(int amount) {
  if (amountText) amountText->SetText(std::to_string(amount));
}

void AnimatedCountableRewardView::ShowRewardAmount(bool isOn) {
  if (amountText) amountText->Owner().SetActive(isOn);
}

void AnimatedCountableRewardView::ShowShine(bool isOn) {
  if (shine) shine->SetActive(isOn);
}

Task<> AnimatedCountableRewardView::ClaimAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Claim", std::move(token));
}

}  // namespace game
