#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Counts mistakes, on a picture level apart for its two stages.
class AnalyticsMistakeAction final : public Object, public IMistakeAction {
 public:
  Task<> ProcessMistakeAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
