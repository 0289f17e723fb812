#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Hides the selected letter's hint while a wrong letter is shown.
class PhraseHintMistakeAction final : public Object, public IMistakeAction {
 public:
  Task<> ProcessMistakeAsync(Task<> task, LetterMove move) override;
};

}  // namespace game
