/*
 * Adds the item count and the news badge to the lobby card of a holiday. The base loads the widget
 * and calls InitializeView and ReleaseView around its life, while subscriptions made in Initialize
 * refresh count and badge in between. Those callbacks can come when no widget is loaded, so
 * whatever touches the widget asks HolidayWidget first and does without it.
 */
#include "game/events/StoryEventOfferModule/Feature/Card/HolidayStoryEventLobbyV2WidgetPresenter.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {
namespace {

constexpr char kNotificationStatusId[] = "HolidayStoryEvent";

}  // namespace

void HolidayStoryEventLobbyV2WidgetPresenter::Initialize() {
  BaseStoryEventLobbyWidgetPresenter::Initialize();
  // Without an inventory at this moment there is no subscription, and the count is renewed just
  // when the card is filled or the popup closes.
  if (IInventory* const inventory = _inventoryProvider.CurrentInventory())
    UntilDisposed(inventory->OnInventoryUpdated.Subscribe([this] { ShowItemsCount(); }));
  // Ticks of 1 second or more are ignored; below that the wait is over and a free item may be
  // news.
  UntilDisposed(_freeItems.OnTimerUpdated.Subscribe([this](int64_t seconds) {
    if (seconds < 1) UpdateBadge();
  }));
  // Opening the album counts as having seen the news. Closing it judges afresh, as items may have
  // been spent or gained inside.
  UntilDisposed(_navigation.OnOpenWindowHandler().Subscribe([this](const Route& route) {
    if (route == NavigationRoutes::HolidayStoryEventPopup) _notifications.Remove(kNotificationStatusId);
  }));
  UntilDisposed(_navigation.OnCloseWindowHandler().Subscribe([this](const Route& route) {
    if (route != NavigationRoutes::HolidayStoryEventPopup) return;
    UpdateBadge();
    ShowItemsCount();
  }));
}

// Null while no widget is loaded, and also when the loaded one is not a holiday's.
Ref<HolidayStoryEventWidgetView> HolidayStoryEventLobbyV2WidgetPresenter::HolidayWidget() const {
  return Widget() ? dynamic_cast<HolidayStoryEventWidgetView*>(Widget().Get()) : nullptr;
}

Ref<engine::Rect> HolidayStoryEventLobbyV2WidgetPresenter::FlyingItemSpawnPoint() const {
  const Ref<HolidayStoryEventWidgetView> widget = HolidayWidget();
  return widget ? widget->flyingItemSpawnPoint : nullptr;
}

void HolidayStoryEventLobbyV2WidgetPresenter::InitializeView(StoryEventWidgetView& widget) {
  BaseStoryEventLobbyWidgetPresenter::InitializeView(widget);
  ShowItemsCount();
  if (const Ref<HolidayStoryEventWidgetView> holiday = HolidayWidget())
    _badge = _notifications.CreateNotification(kNotificationStatusId, holiday->notificationContainer);
  UpdateBadge();
}

// Empties the member before disposing, so a second call does nothing. The base can call this both
// when it drops the widget and when it is disposed.
void HolidayStoryEventLobbyV2WidgetPresenter::ReleaseView() {
  if (const auto badge = std::exchange(_badge, nullptr)) badge->Dispose();
}

void HolidayStoryEventLobbyV2WidgetPresenter::ShowItemsCount() {
  const Ref<HolidayStoryEventWidgetView> widget = HolidayWidget();
  if (!widget) return;
  widget->itemsCountText->SetText(_currencyManager.IsCurrencyUnlimited(CurrencyIds::Holiday)
                                      ? Services().l12["holiday_story_event/common/max"].value_or("")
                                      : std::to_string(_currencyManager.GetAmountById(CurrencyIds::Holiday)));
}

// Before the lobby tutorial is completed the badge is kept off. After that this adds it but does
// not take it away; opening the popup does that.
void HolidayStoryEventLobbyV2WidgetPresenter::UpdateBadge() {
  if (!_tutorials.IsTutorialCompleted(TutorialType::HolidayStoryEventOfferLobby))
    _notifications.Remove(kNotificationStatusId);
  else if (!_notifications.IsActive(kNotificationStatusId) && HasNews())
    _notifications.Add(kNotificationStatusId);
}

// One completed chapter is enough for news until the whole album is complete, which ends it even
// if a free item is available. The price is not read after the call.
bool HolidayStoryEventLobbyV2WidgetPresenter::HasNews() const {
  const auto event = _holidayEvent.ActiveHolidayEvent();
  int price = 0;
  return event && !event->IsCompleted() &&
         (_freeItems.IsFreeItemAvailable() || event->GetLastCompletedChapter() ||
          _levelManager.CanStartCurrentLevel(*event, _currencyManager.GetAmountById(CurrencyIds::Holiday), price));
}

}  // namespace game
