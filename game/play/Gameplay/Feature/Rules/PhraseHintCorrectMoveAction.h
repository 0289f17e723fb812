#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Takes away the hints whose letters are all open.
class PhraseHintCorrectMoveAction final : public engine::Object, public ICorrectMoveAction {
 public:
  engine::Task<> ProcessCorrectMoveAsync(engine::Task<> task, LetterMove move) override;
};

}  // namespace game
