#pragma once

#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/play/Gameplay/Feature/Lose/ILossConfirmationHandler.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"

namespace game {

// A restart of a holiday level costs the items that the player paid for it.
class LoseHolidayCollectiblesConfirmationPresenter final : public ILossConfirmationHandler {
 public:
  LoseHolidayCollectiblesConfirmationPresenter(IL12& l12, IHolidayStoryEventService& holidayStoryEventService,
                                               ICurrencyManager& currencyManager,
                                               IHolidayStoryEventLevelManager& storyEventLevelManager,
                                               IRewardPrefabProvider& rewardPrefabProvider)
      : _l12(l12),
        _holidayStoryEventService(holidayStoryEventService),
        _currencyManager(currencyManager),
        _storyEventLevelManager(storyEventLevelManager),
        _rewardPrefabProvider(rewardPrefabProvider) {}

  void Initialize(GameLosePopupView& popupView) override;
  bool RequestProgressLossConfirmation() override;
  void ShowProgressLossConfirmation() override;

 private:
  static constexpr char HolidayItemName[] = "currency/holiday";

  void SetupView(HolidayEventLosePanelView& panel);
  // A new icon; nothing where the item has none.
  Ref<BaseRewardView> TryGetCollectibleItem();

  IL12& _l12;
  IHolidayStoryEventService& _holidayStoryEventService;
  ICurrencyManager& _currencyManager;
  IHolidayStoryEventLevelManager& _storyEventLevelManager;
  IRewardPrefabProvider& _rewardPrefabProvider;
  Ref<GameLosePopupView> _popupView;
};

}  // namespace game
