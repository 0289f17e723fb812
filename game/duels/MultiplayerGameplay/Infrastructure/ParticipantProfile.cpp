#include "game/duels/MultiplayerGameplay/Infrastructure/ParticipantProfile.h"

namespace game {

int BaseProfileModel::DeductScore(int score) {
  const int deducted = std::min(score, _levelScore);
  _levelScore -= deducted;
  return deducted;
}

bool BaseProfileModel::CanUseBooster(PassiveBoosterType type) const {
  return !_usedBoosters.contains(type) &&
         std::ranges::any_of(passiveBoosters, [type](const auto& booster) { return booster->Type() == type; });
}

void BaseProfileModel::MarkBoosterAsUsed(PassiveBoosterType type) {
  for (const auto& booster : passiveBoosters)
    if (booster->Type() == type && booster->IsOneTimeUse()) _usedBoosters.insert(type);
}

}  // namespace game
