#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Every correct letter counts all countdowns down by one; at 0 the letter under one is free.
class CountdownCorrectMoveAction final : public Object, public ICorrectMoveAction {
 public:
  Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
