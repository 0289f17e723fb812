#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// A corner paper is done when a letter of each of its codes is solved.
class CornerPaperCorrectMoveAction final : public Object, public ICorrectMoveAction {
 public:
  Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
