#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Opens the sides of lockers whose neighbours are solved, and frees the letter under an open locker.
class LockerCorrectMoveAction final : public Object, public ICorrectMoveAction {
 public:
  Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
