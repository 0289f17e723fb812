#include "game/play/TutorialModule/Feature/TutorialManager.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

template <class Rule>
std::map<TutorialType, Rule*> ByType(const std::vector<Rule*>& rules) {
  std::map<TutorialType, Rule*> byType;
  for (Rule* const rule : rules)
    if (!byType.emplace(rule->TutorialType(), rule).second)
      throw std::invalid_argument("Two rules for the tutorial " + ToStringValue(rule->TutorialType()));
  return byType;
}

}  // namespace

TutorialManager::TutorialManager(ITutorialService& tutorialService,
                                 std::vector<ITutorialActivationCondition*> conditions,
                                 std::vector<ITutorialCompletionAction*> actions)
    : _tutorialService(tutorialService), _conditions(ByType(conditions)), _actions(ByType(actions)) {}

bool TutorialManager::IsTutorialActive(TutorialType tutorialType) {
  if (_tutorialService.IsTutorialCompleted(tutorialType)) return false;
  const auto condition = _conditions.find(tutorialType);
  return condition == _conditions.end() || condition->second->CheckActivationCondition();
}

void TutorialManager::CompleteTutorialAndGiveReward(TutorialType tutorialType) {
  TutorialCompleted.Raise(tutorialType);
  _tutorialService.CompleteTutorial(tutorialType);
  if (const auto* const action = Find(_actions, tutorialType)) (*action)->GiveReward();
}

Task<> TutorialManager::ShowCompleteResult(TutorialType tutorialType, CancellationToken token) {
  const auto action = _actions.find(tutorialType);
  return action == _actions.end() ? CompletedTask() : action->second->ShowCompleteResult(std::move(token));
}

}  // namespace game
