#pragma once

#include "game/play/Gameplay/Feature/Session/GameSession.h"

namespace game {

// Plays the picture stage: only the letters of the picture's part of the phrase.
class PictureGameSession final : public GameSession {
 public:
  using GameSession::GameSession;

  std::optional<int> TryGetNextHiddenLetterIndex(int direction, bool selfCheck) const override;
  Task<> ProcessOpenTooltipQuoteAsync(bool, CancellationToken) override { return CompletedTask(); }

 protected:
  bool CheckLevelForCompleteCondition() const override { return Level()->picture->IsCompleted(); }
  void IncreaseMistakesCount() override;
};

}  // namespace game
