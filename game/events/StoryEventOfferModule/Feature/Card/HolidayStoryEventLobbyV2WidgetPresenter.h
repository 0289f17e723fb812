/*
 * Declares the holiday's card in the lobby, which joins the common card logic with the interface
 * through which the lobby asks for the spawn point and unclaimed rewards. The base drives it
 * through the protected overrides, and the private methods keep the count and badge up to date.
 * The presenter holds its services by reference, so they must outlive it.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/StoryEventModule/Infrastructure/IHolidayStoryEventItemProvider.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventRewardService.h"
#include "game/events/StoryEventOfferModule/Feature/Card/StoryEventLobbyWidgetPresenter.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/GameplayNotifications/Infrastructure/IGameplayNotifications.h"

namespace game {

// The card of a holiday.
class HolidayStoryEventLobbyV2WidgetPresenter final : public BaseStoryEventLobbyWidgetPresenter,
                                                      public IHolidayStoryEventLobbyV2WidgetPresenter {
 public:
  // The event service goes to the base under its general type and is kept here under its holiday
  // type as well, because HasNews needs the holiday model.
  HolidayStoryEventLobbyV2WidgetPresenter(StoryEventCardServices& services, IHolidayStoryEventService& event,
                                          INavigation& navigation, ICurrencyManager& currencyManager,
                                          IGameplayNotifications& notifications,
                                          IHolidayStoryEventLevelManager& levelManager,
                                          IHolidayStoryEventItemProvider& freeItems, ITutorialService& tutorials,
                                          IHolidayStoryEventRewardService& rewards,
                                          IInventoryProvider& inventoryProvider)
      : BaseStoryEventLobbyWidgetPresenter(services, event, StoryEventType::Holiday),
        _holidayEvent(event),
        _navigation(navigation),
        _currencyManager(currencyManager),
        _notifications(notifications),
        _levelManager(levelManager),
        _freeItems(freeItems),
        _tutorials(tutorials),
        _rewards(rewards),
        _inventoryProvider(inventoryProvider) {}

  // Stays null until the widget has been loaded, and becomes null again once it is dropped, so ask
  // anew for each flight.
  Ref<engine::Rect> FlyingItemSpawnPoint() const override;
  // Asks the reward service directly, so the answer does not depend on a loaded card.
  bool HasUnclaimedRewards() const override { return _rewards.HasUnclaimedRewards(); }

 protected:
  void Initialize() override;
  // Runs once the base has stored the new widget, which is why HolidayWidget can already find it
  // here.
  void InitializeView(StoryEventWidgetView& widget) override;
  // Must cope with being called when no widget was ever loaded, as the base's Dispose calls it
  // without checking.
  void ReleaseView() override;

 private:
  Ref<HolidayStoryEventWidgetView> HolidayWidget() const;
  // Does nothing without a widget, so the inventory and navigation callbacks may call it at any
  // time.
  void ShowItemsCount();
  void UpdateBadge();
  // There is something to take, to play or to look at.
  bool HasNews() const;

  IHolidayStoryEventService& _holidayEvent;
  INavigation& _navigation;
  ICurrencyManager& _currencyManager;
  IGameplayNotifications& _notifications;
  IHolidayStoryEventLevelManager& _levelManager;
  IHolidayStoryEventItemProvider& _freeItems;
  ITutorialService& _tutorials;
  IHolidayStoryEventRewardService& _rewards;
  IInventoryProvider& _inventoryProvider;
  // Created together with the card's content and null otherwise; ReleaseView disposes it before
  // the widget is destroyed.
  std::shared_ptr<engine::IDisposable> _badge;
};

}  // namespace game
