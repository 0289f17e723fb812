/*
 * Runs the holiday album on top of the base popup: it shows what the next level costs, charges for
 * it, and offers free finds on a timer. Price() is the one source for the button, the check and
 * the payment, so they follow the same rule. Timer ticks and inventory updates redraw the affected
 * parts for as long as the popup is open. The album tutorial brings a reward, and a pointer to the
 * next chapter may follow it.
 */
#include "game/events/StoryEventModule/Feature/Album/HolidayStoryEventPopupPresenter.h"

#include <fmt/format.h>

#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {

HolidayStoryEventPopupPresenter::HolidayStoryEventPopupPresenter(
    PopupServices& services, HolidayTools& tools, StoryEventAlbumServices& albumServices,
    ICurrencyManager& currencyManager, IInventoryProvider& inventoryProvider,
    IHolidayStoryEventItemProvider& itemProvider, std::shared_ptr<HolidayStoryEventAlbumTutorialPresenter> tutorial,
    std::shared_ptr<HolidayChapterPointerPresenter> chapterPointer)
    : BaseStoryEventPopupPresenter(
          services, tools, albumServices,
          {HolidayStoryEventRemoteResourceNames::HolidayStoryEventPopup, "holiday_story_event/",
           MusicContext::HolidayStoryEventAlbumPopup, NavigationRoutes::HolidayStoryEventGameplayScene,
           AdPlacementTrigger::HolidayStoryEventPlayButton}),
      _tools(tools),
      _currencyManager(currencyManager),
      _inventoryProvider(inventoryProvider),
      _itemProvider(itemProvider),
      _tutorial(std::move(tutorial)),
      _chapterPointer(std::move(chapterPointer)) {}

// The base comes first, since View() reaches the popup through it. The time is drawn once right
// away, so the panel doesn't depend on the first tick to have a text.
void HolidayStoryEventPopupPresenter::Prepare(StoryEventPopupView& view) {
  BaseStoryEventPopupPresenter::Prepare(view);
  const auto& event = dynamic_cast<const HolidayStoryEventModel&>(StoryEvent());
  View().itemProviderPopup->amountText->SetText(std::to_string(event.giftWidgetItems));
  ShowFreeItem();
  ShowTimeToFreeItem(_itemProvider.TimeLeft());
  UntilClose(_itemProvider.OnTimerUpdated.Subscribe([this](int64_t seconds) { ShowTimeToFreeItem(seconds); }));
  // Without a current inventory there is nothing to follow. Otherwise its updates redraw the level
  // button and the free panel, which both depend on HasUnlimitedItem().
  if (IInventory* const inventory = _inventoryProvider.CurrentInventory())
    UntilClose(inventory->OnInventoryUpdated.Subscribe([this] {
      UpdateButtonsState();
      ShowFreeItem();
    }));
}

// The reward hangs on the result of TryPlay(): where that is false, none is given. The pointer is
// judged on its own afterwards and may play either way.
Task<> HolidayStoryEventPopupPresenter::PlayLessons(CancellationToken token) {
  const bool isLearned = co_await TryPlay(_tutorial, token);
  if (isLearned) co_await Attempt(_tools.holidayRewards.GiveRewardsForTutorialComplete(token), token);
  if (IsPointerDue()) co_await TryPlay(_chapterPointer, token);
}

// The selected chapter must be the first one and completed, while the event as a whole isn't;
// otherwise there would be no chapter left to point to.
bool HolidayStoryEventPopupPresenter::IsPointerDue() const {
  return SelectedChapter().chapterNumber == 1 && SelectedChapter().state == StoryEventChapterState::Completed &&
         !StoryEvent().IsCompleted();
}

void HolidayStoryEventPopupPresenter::ListenToPlayer() {
  BaseStoryEventPopupPresenter::ListenToPlayer();
  OnTap(View().notEnoughResourcesButton, [this] { View().ShowTooltip(); });
  const HolidayStoryEventItemProviderPopup& freeItem = *View().itemProviderPopup;
  OnTap(freeItem.tooltipButton, [this] { View().itemProviderPopup->ShowTooltip(); });
  OnTap(freeItem.freeClaimButton, [this] {
    _itemProvider.TryGiveItem(_tools.levels.GetActiveLevelNumber(), _tools.levelManager.GetActiveLevelId());
  });
}

// --- The price of a level

HolidayStoryEventPopupPresenter::LevelPrice HolidayStoryEventPopupPresenter::Price() const {
  const auto& event = dynamic_cast<const HolidayStoryEventModel&>(StoryEvent());
  // The price starts at 0 and uncovered, so without a chapter in progress no level can be paid
  // for. With one, the call below decides whether it is covered, and the price can only come from
  // its last argument.
  LevelPrice price{_currencyManager.GetAmountById(CurrencyIds::Holiday)};
  if (const StoryEventChapterModel* const chapter = event.GetChapterInProgress())
    price.isCovered = _tools.holidayLevels.IsItemsEnoughToStartLevel(event, *chapter, price.balance, price.price);
  return price;
}

// A chapter that isn't in progress gets a price of 0 that counts as covered, so the price is
// hidden and the button doesn't report missing finds. For one in progress, a balance of 7 and a
// price of 5 read 7/5.
void HolidayStoryEventPopupPresenter::UpdateLevelStartButton(const StoryEventChapterModel& selectedChapter) {
  const bool isLevel = selectedChapter.state == StoryEventChapterState::InProgress;
  const LevelPrice price = isLevel ? Price() : LevelPrice{.isCovered = true};
  const std::string balance = _tools.holiday.HasUnlimitedItem() ? Text("common/max") : std::to_string(price.balance);
  View().itemsCountText->SetText(fmt::format("{}/{}", balance, price.price));
  View().price->SetActive(price.price > 0);
  View().SetButtonState(price.isCovered);
}

bool HolidayStoryEventPopupPresenter::TryPayToStartLevel() {
  const LevelPrice price = Price();
  if (!price.isCovered) {
    Log::Error("Not enough holiday items. Needed {} but only {} available", price.price, price.balance);
    return false;
  }
  // Evaluated from left to right: a price of 0 or unlimited finds stop before TrySubtract(), so
  // nothing is taken. With a price of 5 and limited finds, 5 are subtracted, and a refusal there
  // leaves the level unpaid.
  const bool isPaid = price.price == 0 || _tools.holiday.HasUnlimitedItem() ||
                      _currencyManager.TrySubtract(CurrencyIds::Holiday, price.price, "holiday", "start level");
  if (!isPaid) return false;
  // Marked only once the payment went through, and before the refresh below, which works out the
  // price again from the reduced balance.
  _tools.holidayLevels.SetNextLevelPaid();
  _tools.holidayAnalytics.SetLevelPaidAmount(price.price);
  UpdateButtonsState();  // or it says that finds are missing, until the level is there
  return true;
}

// --- The free finds

void HolidayStoryEventPopupPresenter::ShowFreeItem() {
  // The panel is hidden when the event is completed, when no free item can be received, or while
  // finds are unlimited.
  View().itemProviderPopup->Owner().SetActive(!StoryEvent().IsCompleted() && _itemProvider.IsFreeItemCanBeReceived() &&
                                              !_tools.holiday.HasUnlimitedItem());
}

// Only the largest unit is shown, rounded down: 7500 seconds give 02 with the sign for hours, 3599
// give 59 with that for minutes, and 45 stay seconds. The button's status becomes true once less
// than one second is left.
void HolidayStoryEventPopupPresenter::ShowTimeToFreeItem(int64_t seconds) {
  const TimerSigns signs = TimerSigns::Of(Services().l12);
  const auto [time, sign] = seconds >= 3600 ? std::pair(seconds / 3600, signs.hours)
                            : seconds >= 60 ? std::pair(seconds / 60, signs.minutes)
                                            : std::pair(seconds, signs.seconds);
  View().itemProviderPopup->freeTimerText->SetText(fmt::format("{:02}{}", time, sign));
  View().itemProviderPopup->SetButtonStatus(seconds < 1);
}

}  // namespace game
