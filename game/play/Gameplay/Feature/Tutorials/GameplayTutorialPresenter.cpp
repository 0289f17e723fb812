#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialPresenter.h"

#include "engine/data/Log.h"

namespace game {

void GameplayTutorialPresenter::Initialize(TutorialContainerView& containerView, IGameplayContext& gameplayContext) {
  for (const auto& [type, tutorial] : All()) tutorial->Initialize(containerView, gameplayContext);
}

void GameplayTutorialPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  for (const auto& [type, tutorial] : All()) tutorial->SetGameSession(gameSession);
}

Task<> GameplayTutorialPresenter::PlayTutorial(TutorialType tutorialType, CancellationToken token) {
  const auto found = All().find(tutorialType);
  if (found == All().end())
    throw std::invalid_argument("No presenter found for tutorial type: " + ToStringValue(tutorialType));
  const std::shared_ptr<BaseGameplayTutorial> tutorial = found->second;
  const Subscription steps = tutorial->TutorialStepStarted.Subscribe(
      [this](game::TutorialType type, int step, int total) { TutorialStepStarted.Raise(type, step, total); });
  try {
    co_await Play(tutorial, token);
  } catch (const std::exception& exception) {
    Log::Exception(exception);  // the level goes on without the lesson
  }
}

void GameplayTutorialPresenter::SkipTutorial() {
  if (Active()) Active()->SkipTutorial();
}

void GameplayTutorialPresenter::CompleteCustomTutorialStep() {
  if (Active()) Active()->CompleteCustomStep();
}

}  // namespace game
