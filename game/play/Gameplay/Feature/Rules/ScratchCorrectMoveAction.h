#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// The scratch cards of a code go when all letters under them are solved.
class ScratchCorrectMoveAction final : public engine::Object, public ICorrectMoveAction {
 public:
  engine::Task<> ProcessCorrectMoveAsync(engine::Task<> task, LetterMove move) override;
};

}  // namespace game
