#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Counts hints, on a picture level apart for its two stages.
class TrackHintUsedAction final : public Object, public IHintUsedAction {
 public:
  Task<> ProcessHintUsedAsync(Task<> task, IGameSession& gameSession, PhraseLetterModel& selectedPhraseLetter,
                              CancellationToken token) override;
};

}  // namespace game
