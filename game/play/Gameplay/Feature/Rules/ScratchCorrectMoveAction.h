#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// The scratch cards of a code go when all letters under them are solved.
class ScratchCorrectMoveAction final : public Object, public ICorrectMoveAction {
 public:
  Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
