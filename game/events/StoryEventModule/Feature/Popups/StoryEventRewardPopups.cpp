#include "game/events/StoryEventModule/Feature/Popups/StoryEventRewardPopups.h"

#include "game/levels/LevelRewardModule/Infrastructure/InventoryItemPrefabsCollection.h"

namespace game {

void StoryEventRewardPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("continueButton", continueButton)("box", box)("titleText", titleText)("chaptersPanel", chaptersPanel);
}

void BaseStoryEventRewardPopupPresenter::Prepare(StoryEventRewardPopupView& view) {
  std::vector<Ref<BaseRewardView>> rewards = GetRewards(Parameter(kRewardsParameter));
  if (rewards.empty()) return Close();
  view.box->AddRewardViews(std::move(rewards));
}

Task<> BaseStoryEventRewardPopupPresenter::Run(CancellationToken token) {
  if (!_opensByItself) co_await WaitForTap(token);
  co_await PopupView()->box->UnboxAsync(token);
  co_await WaitForTap(token);
  co_await PopupView()->box->PlayRewardsClaimAnimationAsync(token);
  Close();
}

Task<> BaseStoryEventRewardPopupPresenter::WaitForTap(CancellationToken token) {
  co_await PopupView()->continueButton->NextClick(token);
  PlayTap();
}

void HolidayStoryEventRewardPopupPresenter::Prepare(StoryEventRewardPopupView& view) {
  const bool isAll = StoryEvent().IsCompleted();
  const std::string title = isAll ? "title_text" : "start_title";
  view.titleText->SetText(Services().l12["holiday_story_event/reward_popup/" + title].value_or(""));
  view.chaptersPanel->SetActive(isAll);
  BaseStoryEventRewardPopupPresenter::Prepare(view);
}

std::vector<Ref<BaseRewardView>> HolidayStoryEventTutorialRewardPopupPresenter::GetRewards(
    const std::map<std::string, int>& rewards) {
  constexpr auto& kTemplates = HolidayStoryEventRemoteResourceNames::HolidayStoreInventoryItemPrefabsCollection;
  const IRemoteResourcesGroup& group = Tools().groups.GetGroup(RemoteResourcesGroup());
  if (!group.IsAssetPreloaded(kTemplates)) return BaseStoryEventRewardPopupPresenter::GetRewards(rewards);
  const auto templates = group.GetPreloadedAsset<InventoryItemPrefabsCollection>(kTemplates);
  std::vector<Ref<BaseRewardView>> views;
  for (const auto& [itemId, amount] : rewards)
    if (const auto view = CreateRewardView(templates->PrefabOf(itemId), amount, Services().l12, _container))
      views.push_back(view);
  return views;
}

void StoryEventExchangePopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("continueButton", continueButton)("rewardPanel", rewardPanel);
}

void HolidayStoryEventExchangePopupPresenter::Prepare(StoryEventExchangePopupView& view) {
  const std::vector<Ref<BaseRewardView>> rewards = _rewardPrefabProvider.GetRewards(Parameter(kRewardsParameter));
  if (rewards.empty()) return Close();
  for (const auto& reward : rewards) {
    reward->Owner().SetParent(view.rewardPanel, false);
    reward->Show();
  }
  OnTap(view.continueButton, [this] { Close(); });
}

}  // namespace game
