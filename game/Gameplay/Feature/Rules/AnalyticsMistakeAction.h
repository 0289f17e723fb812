#pragma once

#include "engine/core/Object.h"
#include "game/Gameplay/Infrastructure/ActionProcessor.h"

namespace game {

// Counts mistakes, on a picture level apart for its two stages.
class AnalyticsMistakeAction final : public engine::Object, public IMistakeAction {
 public:
  engine::Task<> ProcessMistakeAsync(engine::Task<> task, IGameSession& gameSession, PhraseModel& phraseModel,
                                     PhraseLetterModel& selectedLetter, std::shared_ptr<IActionReactor> actionReactor,
                                     engine::CancellationToken token) override;
};

}  // namespace game
