#pragma once

#include "game/play/Gameplay/Infrastructure/IGameplayTutorialPresenter.h"

// Parts of the play screen that show nothing.
namespace game::stand_ins {

struct TutorialPresenter final : IGameplayTutorialPresenter {
  void Initialize(TutorialContainerView&, IGameplayContext&) override {}
  void SetGameSession(std::shared_ptr<IGameSession>) override {}
  engine::Task<> PlayTutorial(TutorialType, engine::CancellationToken) override { return engine::CompletedTask(); }
  void Dispose() override {}
};

}  // namespace game::stand_ins
