/*
 * Picks dated holidays out of the content, judges whether one may come next or has been missed,
 * and says what items ordinary levels bring to it. Choosing and judging happen in overrides of the
 * base service's hooks, while the public questions about the active event answer with empty, zero
 * or false when there is none. The player's progress ties these together: its stored name and end
 * time tell which holiday, and which run of it, the player has met. When the event is reset, the
 * items left over are taken away.
 */
#include "game/events/StoryEventModule/Feature/Services/HolidayStoryEventService.h"

#include "engine/data/Culture.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"

namespace game {
namespace {

using Names = HolidayStoryEventRemoteResourceNames;

// The cast is unchecked, so only events read from the holiday collection may be passed in.
const HolidayStoryEventModel& AsHoliday(const BaseStoryEventModel& event) {
  return static_cast<const HolidayStoryEventModel&>(event);
}
int64_t EndOf(const BaseStoryEventModel& event) { return TimestampHelper::ToUnixTimestamp(AsHoliday(event).dateEnd); }

}  // namespace

HolidayStoryEventService::HolidayStoryEventService(StoryEventServices& services,
                                                   const HolidayStoryEventCollection& events,
                                                   IHolidayStoryEventAnalytics& analytics, ICurrencyManager& currencies,
                                                   IHolidayStoryEventItemProvider& freeItems)
    : StoryEventServiceWithRecords(
          services, analytics,
          {Names::AllResourcesNames, TutorialType::HolidayStoryEventAlbum, LevelGroup::HolidayStoryEvent}),
      _events(events),
      _currencies(currencies),
      _freeItems(freeItems) {}

HolidayStoryEventService::Content HolidayStoryEventService::ReadContent() const { return Read(_events); }

std::string HolidayStoryEventService::InLevelCurrencyId() const {
  const auto event = ActiveHolidayEvent();
  return event ? event->currencyId : "";
}

void HolidayStoryEventService::ExtendEventTime(int additionalDays) {
  // Read before the base call, which can change the state. Listeners thus hear only of extensions
  // asked for after the event had ended.
  const bool wasEnded = State().Value() == StoryEventState::EventEnded;
  BaseStoryEventService::ExtendEventTime(additionalDays);
  if (wasEnded) OnTimeExtended.Raise();
}

bool HolidayStoryEventService::CanBeNext(const BaseStoryEventModel& event) const {
  const HolidayStoryEventModel& holiday = AsHoliday(event);
  const DateTime now = Services().clock.UtcNow();
  const JourneyProgress& journey =
      Services().profile.Get<JourneyData>().GetProgressByLanguage(Services().settings.LanguageCode());
  // The time left must exceed timeToEventEnd: with 3600, a holiday that ends in exactly 3600
  // seconds is refused. Comparing names keeps a later run of the holiday in the player's progress
  // from being taken again.
  return journey.NumberOfCompletedLevels() >= holiday.startLevel && BaseStoryEventService::CanBeNext(event) &&
         Progress().eventName != holiday.eventName && holiday.dateStart <= now &&
         holiday.dateEnd - now > std::chrono::seconds(holiday.timeToEventEnd);
}

int64_t HolidayStoryEventService::GetTimeToNextEvent() const {
  for (const auto& event : ReadContent().events)
    if (CanBeNext(*event))
      return std::chrono::duration_cast<std::chrono::seconds>(AsHoliday(*event).dateStart - Services().clock.UtcNow())
          .count();
  // The largest number passes a check for "at least so many seconds away", so the lack of a next
  // holiday does not hold back an extra day.
  return std::numeric_limits<int64_t>::max();
}

int HolidayStoryEventService::ExtensionPopupTimeToNextEvent() const {
  const auto event = ActiveHolidayEvent();
  return event ? event->extensionLimitTimeToNextEvent : 0;
}

bool HolidayStoryEventService::CanCollectCollectibles() const {
  const auto event = ActiveStoryEvent();
  return event && CurrentState() == StoryEventState::EventInProgress && !event->IsCompleted();
}

int HolidayStoryEventService::GetItemsCountForLevelType(LevelType levelType) const {
  const auto event = ActiveHolidayEvent();
  return event ? event->GetItemsCountForLevelType(levelType) : 0;
}

bool HolidayStoryEventService::HasUnlimitedItem() const {
  return _currencies.IsCurrencyUnlimited(CurrencyIds::Holiday);
}

std::shared_ptr<BaseStoryEventModel> HolidayStoryEventService::ChooseStored(
    const std::vector<std::shared_ptr<BaseStoryEventModel>>& events) const {
  // The list must not be empty. An equal end time wins at once; otherwise the start dates decide.
  // With runs begun 400 and 35 days ago and one due in 330 days, the second replaces the first and
  // the third is passed over.
  std::shared_ptr<BaseStoryEventModel> latest = events.front();
  for (const auto& event : events) {
    if (EndOf(*event) == Progress().eventEndTime) return event;
    const DateTime start = AsHoliday(*event).dateStart;
    if (start <= Services().clock.UtcNow() && start > AsHoliday(*latest).dateStart) latest = event;
  }
  return latest;
}

bool HolidayStoryEventService::IsStoredName(const std::string& name) const {
  const engine::Culture& culture = engine::Culture::Get("");
  return culture.ToLower(name) == culture.ToLower(Progress().eventName);
}

bool HolidayStoryEventService::IsMissed() const {
  // A holiday that the player has begun is not missed, even when its dates are over. For one not
  // begun, an end equal to the current second already counts as missed.
  return !Progress().IsEventStarted() && EndTimeOfNewEvent() <= Services().Now();
}

int64_t HolidayStoryEventService::EndTimeOfNewEvent() const { return EndOf(*ActiveStoryEvent()); }

void HolidayStoryEventService::OnReset() {
  constexpr char kSource[] = "holiday", kReason[] = "reset at event end";
  const int items = _currencies.GetAmountById(CurrencyIds::Holiday);
  // Leftover items must not carry over into the next holiday, which uses the same currency id.
  // Unlimited use is removed separately, even when the amount is 0.
  if (items != 0) _currencies.TrySubtract(CurrencyIds::Holiday, items, kSource, kReason);
  _currencies.RemoveUnlimited(CurrencyIds::Holiday, kSource, kReason);
}

}  // namespace game
