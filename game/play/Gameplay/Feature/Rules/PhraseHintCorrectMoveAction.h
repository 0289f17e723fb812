#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Takes away the hints whose letters are all open.
class PhraseHintCorrectMoveAction final : public Object, public ICorrectMoveAction {
 public:
  Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
