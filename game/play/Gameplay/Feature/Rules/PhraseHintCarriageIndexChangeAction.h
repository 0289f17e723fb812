#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Shows the hint of the selected letter.
class PhraseHintCarriageIndexChangeAction final : public engine::Object, public ICarriageIndexChangeAction {
 public:
  engine::Task<> ProcessCarriageIndexChangeAsync(engine::Task<> task, PhraseModel& phraseModel,
                                                 int previousCarriageIndex, int nextLetterIndex,
                                                 std::shared_ptr<IActionReactor> actionReactor,
                                                 engine::CancellationToken token) override;
};

}  // namespace game
