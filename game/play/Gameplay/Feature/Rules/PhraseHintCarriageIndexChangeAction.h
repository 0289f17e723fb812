#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Shows the hint of the selected letter.
class PhraseHintCarriageIndexChangeAction final : public Object, public ICarriageIndexChangeAction {
 public:
  Task<> ProcessCarriageIndexChangeAsync(Task<> task, PhraseModel& phraseModel, int previousCarriageIndex,
                                         int nextLetterIndex, std::shared_ptr<IActionReactor> actionReactor,
                                         CancellationToken token) override;
};

}  // namespace game
