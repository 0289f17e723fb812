#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Counts mistakes, on a picture level apart for its two stages.
class AnalyticsMistakeAction final : public engine::Object, public IMistakeAction {
 public:
  engine::Task<> ProcessMistakeAsync(engine::Task<> task, LetterMove move) override;
};

}  // namespace game
