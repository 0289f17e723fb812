#pragma once

#include "game/play/Gameplay/Feature/Screen/BaseLevelTypeGameplayPresenter.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"

namespace game {

// The scene of the journey's levels. The very first one is played as a tutorial.
class GameplayPresenter final : public BaseLevelTypeGameplayPresenter {
 public:
  GameplayPresenter(INavigation& navigation, IGameplayManager& gameplayManager, IGlobalStateManager& globalStateManager,
                    IActiveLevelDataTracker& activeLevelDataTracker, ITutorialManager& tutorialManager)
      : BaseLevelTypeGameplayPresenter(navigation, gameplayManager, globalStateManager, activeLevelDataTracker),
        _tutorialManager(tutorialManager) {}

 protected:
  Task<> AfterInit() override;
  std::shared_ptr<GameModel> StartGame(bool isPaidEntry) override {
    return GameplayManager().StartJourneyGame(isPaidEntry);
  }

 private:
  ITutorialManager& _tutorialManager;
};

}  // namespace game
