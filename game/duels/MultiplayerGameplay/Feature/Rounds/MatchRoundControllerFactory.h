#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Rounds/TutorialMatchRoundController.h"

namespace game {

class MatchRoundControllerFactory final : public IMatchRoundControllerFactory {
 public:
  explicit MatchRoundControllerFactory(engine::Container& container) : _container(container) {}

  std::shared_ptr<IMatchRoundController> Create(bool isTutorial) override {
    if (isTutorial) return _container.Create<TutorialMatchRoundController>();
    return _container.Create<GeneralMatchRoundController>();
  }

 private:
  engine::Container& _container;
};

}  // namespace game
