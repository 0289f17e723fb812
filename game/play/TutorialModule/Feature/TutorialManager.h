#pragma once

#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"

namespace game {

class TutorialManager final : public ITutorialManager {
 public:
  // Two conditions or two actions for one tutorial are an error.
  TutorialManager(ITutorialService& tutorialService, std::vector<ITutorialActivationCondition*> conditions,
                  std::vector<ITutorialCompletionAction*> actions);

  bool IsTutorialActive(TutorialType tutorialType) override;
  void StartTutorial(TutorialType tutorialType) override { TutorialStartTriggered.Raise(tutorialType); }
  void CompleteTutorialAndGiveReward(TutorialType tutorialType) override;
  Task<> ShowCompleteResult(TutorialType tutorialType, CancellationToken token) override;

 private:
  ITutorialService& _tutorialService;
  std::map<TutorialType, ITutorialActivationCondition*> _conditions;
  std::map<TutorialType, ITutorialCompletionAction*> _actions;
};

}  // namespace game
