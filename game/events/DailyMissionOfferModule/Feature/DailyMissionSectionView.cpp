#include "game/events/DailyMissionOfferModule/Feature/DailyMissionSectionView.h"

#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

Task<> DailyMissionGiftPanelView::Give(CancellationToken token) {
  co_await AnimatorHelpers::PlayTriggerAwaitEnd(animator, "OpeningTransition", token);
  co_await flyingGift->Fly(0.55f, engine::Ease::Linear, 3.5f, token);
  flyingGift->Land(0.65f).Forget();
}

Task<> DailyMissionGiftPanelView::Close(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "ClosingTransition", std::move(token));
}

void LobbyDailyMissionOfferSectionView::Bind(Fields& fields) {
  fields("localizationTextComponent", localizationTextComponent)("timeLeftText", timeLeftText);
  fields("timerHintButton", timerHintButton)("foldButton", foldButton)("backgroundButton", backgroundButton);
  fields("timerHint", timerHint)("tutorialOutline", tutorialOutline)("foldCorner", foldCorner)("gift", gift)("animator",
                                                                                                             animator);
  fields("goals", goals)("expandedGoals", expandedGoals)("separator", separator);
}

template <class Panel>
static Ref<Panel> PanelOf(const std::vector<Ref<Panel>>& panels, DailyGoalType type) {
  return OrEmpty(Find(panels, type, [](const auto& panel) { return panel->GoalType(); }));
}

Ref<MinimalDailyGoalPanelView> LobbyDailyMissionOfferSectionView::SmallPanel(DailyGoalType type) const {
  return PanelOf(goals, type);
}

void LobbyDailyMissionOfferSectionView::ShowGoals(const DailyGoals& today) {
  for (const auto& panel : goals) panel->Owner().SetActive(false);
  for (const auto& panel : expandedGoals) panel->Owner().SetActive(false);
  for (const auto& [type, goal] : today) {
    const auto small = PanelOf(goals, type);
    const auto large = PanelOf(expandedGoals, type);
    if (!small || !large) continue;
    small->Owner().SetActive(true);
    small->Owner().SetLast();
    small->SetInitialProgressState(goal->Current(), goal->Target());
    if (goal->IsGoalAchieved()) small->SetCompletedState();
    large->Owner().SetActive(true);
    large->Owner().SetLast();
    large->SetInitialProgressState(goal->CurrentWithPending(), goal->Target());
    if (type == today.front().first) separator->SetLast();
  }
  separator->SetActive(today.size() > 1);
}

void LobbyDailyMissionOfferSectionView::FoldInOut() {
  _isOpened = !_isOpened;
  backgroundButton->Owner().SetActive(_isOpened);
  animator->SetBool("Opened", _isOpened);
}

Task<> LobbyDailyMissionOfferSectionView::WaitForAnimation(CancellationToken token) {
  const engine::LinkedTokenSource linked(std::move(token), DestroyToken());
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, linked.Token());
}

}  // namespace game
