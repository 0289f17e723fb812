#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Counts hints, on a picture level apart for its two stages.
class TrackHintUsedAction final : public engine::Object, public IHintUsedAction {
 public:
  engine::Task<> ProcessHintUsedAsync(engine::Task<> task, IGameSession& gameSession,
                                      PhraseLetterModel& selectedPhraseLetter,
                                      engine::CancellationToken token) override;
};

}  // namespace game
