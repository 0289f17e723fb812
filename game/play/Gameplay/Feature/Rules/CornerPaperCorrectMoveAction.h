#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// A corner paper is done when a letter of each of its codes is solved.
class CornerPaperCorrectMoveAction final : public engine::Object, public ICorrectMoveAction {
 public:
  engine::Task<> ProcessCorrectMoveAsync(engine::Task<> task, LetterMove move) override;
};

}  // namespace game
