#include "game/play/Gameplay/Feature/Screen/GameplayPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

Task<> GameplayPresenter::AfterInit() {
  if (GlobalStateManager().CurrentState() == GameState::InitialLoading)
    GlobalStateManager().SetGameMode(GameMode::Standard);
  if (!_tutorialManager.IsTutorialActive(TutorialType::BasicGameplay))
    return BaseLevelTypeGameplayPresenter::AfterInit();
  LeaveInitialLoading();
  const std::shared_ptr<ITutorialGameSession> session = GameplayManager().StartTutorialGame();
  return OpenGame(NavigationRoutes::GameplayTutorialPopup, *session->Level(), {{kTutorialSessionParameter, session}});
}

}  // namespace game
