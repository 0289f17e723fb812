#include "game/play/Gameplay/Feature/Lose/LoseHolidayCollectiblesConfirmationPresenter.h"

namespace game {

void LoseHolidayCollectiblesConfirmationPresenter::Initialize(GameLosePopupView& popupView) {
  _popupView = popupView;
  if (RequestProgressLossConfirmation()) SetupView(*popupView.holidayEventLosePanelView);
}

bool LoseHolidayCollectiblesConfirmationPresenter::RequestProgressLossConfirmation() {
  return _holidayStoryEventService.CanCollectCollectibles() && _rewardPrefabProvider.HasRewardPrefab(HolidayItemName);
}

void LoseHolidayCollectiblesConfirmationPresenter::SetupView(HolidayEventLosePanelView& panel) {
  const auto event = _holidayStoryEventService.ActiveHolidayEvent();
  const Ref<BaseRewardView> icon = TryGetCollectibleItem();
  if (!icon || !event) return;
  panel.SetItemsBalance(_currencyManager.GetAmountById(HolidayItemName));
  panel.SetItemsToLose(_storyEventLevelManager.GetLevelPrice(*event));
  panel.SetCollectible(*icon);
  if (const Ref<BaseRewardView> balanceIcon = TryGetCollectibleItem()) {
    balanceIcon->ShowShine(false);
    panel.SetBalanceCollectible(*balanceIcon);
  }
}

Ref<BaseRewardView> LoseHolidayCollectiblesConfirmationPresenter::TryGetCollectibleItem() {
  const auto icons = _rewardPrefabProvider.GetRewards({{HolidayItemName, 0}});
  if (icons.empty()) return nullptr;
  icons[0]->ShowRewardAmount(false);
  return icons[0];
}

void LoseHolidayCollectiblesConfirmationPresenter::ShowProgressLossConfirmation() {
  _popupView->reviveButton->SetDescriptionText(_l12["gameplay_mistakes_popup/save_streak_action"].value_or(""));
  // Every holiday has this text.
  _popupView->SetProgressLostText(_l12["holiday_story_event/Halloween/warning_popup/desc"].value_or(""));
  _popupView->PlayLossHolidayProgressConfirmation();
}

}  // namespace game
