#include "game/play/Gameplay/Feature/Session/TutorialGameSession.h"

namespace game {

void TutorialGameSession::Initialize(std::shared_ptr<LevelModel> level) {
  GameSession::Initialize(std::move(level));
  if (const std::optional<int> first = TryGetNextHiddenLetterIndex()) Level()->phrase.carriageIndex = *first;
}

}  // namespace game
