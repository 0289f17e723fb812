#pragma once

#include "game/play/Gameplay/Feature/Screen/BaseGameSessionPresenter.h"

namespace game {

// Plays the phrase of a level on the screen.
class DefaultGameSessionPresenter final : public BaseGameSessionPresenter {
 public:
  using BaseGameSessionPresenter::BaseGameSessionPresenter;

  bool CanExecute() const override { return true; }

 protected:
  Task<> PlayLettersFlipAnimationAsync(CancellationToken token) override;
};

}  // namespace game
