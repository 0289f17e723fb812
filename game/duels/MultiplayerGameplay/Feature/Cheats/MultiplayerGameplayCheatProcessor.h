#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/ParticipantProfile.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

namespace game {

// Testers end a duel at once: "WinLevelCheat", "LoseLevelCheat" or "DrawLevelCheat".
class MultiplayerGameplayCheatProcessor final : public Object {
 public:
  // Solves the phrase inside the call; ends when that was seen. An unknown cheat is refused.
  Task<> ProcessCheatAsync(std::string cheatName, std::shared_ptr<MultiplayerLevelModel> level,
                           std::shared_ptr<BaseProfileModel> player, std::shared_ptr<BaseProfileModel> opponent,
                           ActionReactorPtr actionReactor, CancellationToken token);
};

}  // namespace game
