#include "game/events/StoryEventModule/Feature/Rewards/HolidayStoryEventRewardService.h"

#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {
namespace {

constexpr char kSource[] = "holiday";

}  // namespace

void HolidayStoryEventRewardService::Initialize() {
  _completions = _levelManager.LevelCompleted.Subscribe([this](LevelType levelType) { PayItemsOf(levelType); });
  _ending = _storyEventService.Ending.Subscribe([this] { PayAtTheEnd(); });
}

void HolidayStoryEventRewardService::Dispose() {
  _completions.Unsubscribe();
  _ending.Unsubscribe();
}

void HolidayStoryEventRewardService::PayItemsOf(LevelType levelType) {
  if (!_storyEventService.CanCollectCollectibles()) return;
  const int items = _storyEventService.GetItemsCountForLevelType(levelType);
  if (items < 1 || !_currencyManager.TryAdd(CurrencyIds::Holiday, items, "level_complete", "level_win")) return;
  Report(GiftPlacement::HolidayStoryEvent, {{CurrencyIds::Holiday, items}});
}

void HolidayStoryEventRewardService::Report(GiftPlacement placement, const Rewards& rewards) {
  const auto event = _storyEventService.ActiveStoryEvent();
  const bool hasNextLevel = event && !event->IsCompleted();
  _giftAnalytics.SendGiftClaimedEvent(
      placement, _analytics.AddGiftClaimedParameters(hasNextLevel ? _levelService.GetActiveLevelNumber() : 0,
                                                     _eventLevelManager.GetActiveLevelId(), rewards));
}

int HolidayStoryEventRewardService::LastPaidChapter() const {
  return _userProfile.Get<HolidayStoryEventData>().eventProgressData.lastChapterRewardReceived;
}

int HolidayStoryEventRewardService::LastCompletedChapter() const {
  const auto event = _storyEventService.ActiveStoryEvent();
  const StoryEventChapterModel* const chapter = event ? event->GetLastCompletedChapter() : nullptr;
  return chapter ? chapter->chapterNumber : 0;
}

HolidayStoryEventRewardService::Rewards HolidayStoryEventRewardService::GetRewardsForChapter(
    int lastChapterRewardReceived, int lastCompleteChapter) const {
  Rewards sum;
  const auto event = _storyEventService.ActiveHolidayEvent();
  if (!event || lastChapterRewardReceived >= lastCompleteChapter) return sum;
  for (int chapter = lastChapterRewardReceived + 1; chapter <= lastCompleteChapter; ++chapter)
    if (const Rewards* const rewards = Find(event->rewards, chapter))
      for (const auto& [itemId, amount] : *rewards) sum[itemId] += amount;
  if (sum.empty()) Log::Error("Could not find reward for chapter: {}", lastCompleteChapter);
  return sum;
}

bool HolidayStoryEventRewardService::CanExchange() const {
  const auto event = _storyEventService.ActiveStoryEvent();
  return event && event->IsCompleted() && !_storyEventService.HasUnlimitedItem() &&
         _currencyManager.GetAmountById(CurrencyIds::Holiday) > 0;
}

bool HolidayStoryEventRewardService::HasUnclaimedRewards() const {
  const auto event = _storyEventService.ActiveStoryEvent();
  return event && event->IsCompleted() &&
         (!GetRewardsForChapter(LastPaidChapter(), LastCompletedChapter()).empty() || CanExchange());
}

Task<> HolidayStoryEventRewardService::GiveRewards(CancellationToken token) {
  const int chapter = LastCompletedChapter();
  co_await Attempt(GiveCompletedChapterRewards(chapter, GetRewardsForChapter(LastPaidChapter(), chapter), token),
                   token);
  if (CanExchange()) co_await _exchange.ExchangeItemsIntoBoosters(token);
}

bool HolidayStoryEventRewardService::PayChapters(int chapterNumber, const Rewards& rewards) {
  if (rewards.empty() || !_rewardsService.CollectRewards(rewards, kSource)) return false;
  _userProfile.Change<HolidayStoryEventData>(
      [chapterNumber](auto& data) { data.eventProgressData.lastChapterRewardReceived = chapterNumber; });
  Report(GiftPlacement::HolidayStoryEvent, rewards);
  return true;
}

Task<> HolidayStoryEventRewardService::GiveCompletedChapterRewards(int chapterNumber, Rewards rewards,
                                                                   CancellationToken token) {
  if (!PayChapters(chapterNumber, rewards)) return CompletedTask();
  return Show(NavigationRoutes::HolidayStoryEventRewardPopup, std::move(rewards), std::move(token));
}

void HolidayStoryEventRewardService::PayAtTheEnd() {
  const int chapter = LastCompletedChapter();
  PayChapters(chapter, GetRewardsForChapter(LastPaidChapter(), chapter));
  if (CanExchange()) _exchange.Exchange();
}

Task<> HolidayStoryEventRewardService::GiveRewardsForTutorialComplete(CancellationToken token) {
  const auto event = _storyEventService.ActiveHolidayEvent();
  if (!event || event->itemsAtStart < 1 ||
      _userProfile.Get<HolidayStoryEventData>().eventProgressData.isTutorialRewardReceived)
    return CompletedTask();
  const Rewards rewards = {{CurrencyIds::Holiday, event->itemsAtStart}};
  if (!_rewardsService.CollectRewards(rewards, kSource)) return CompletedTask();
  _userProfile.Change<HolidayStoryEventData>(
      [](auto& data) { data.eventProgressData.isTutorialRewardReceived = true; });
  Report(GiftPlacement::Tutorial, rewards);
  return Show(NavigationRoutes::HolidayStoryEventTutorialRewardPopup, rewards, std::move(token));
}

Task<> HolidayStoryEventRewardService::Show(Route popup, Rewards rewards, CancellationToken token) {
  const NavigationOptions options = NavigationOptions({{kRewardsParameter, rewards}}).KeepMemory();
  co_await _navigation.NavigateAndWaitForClose(popup, options, token);
}

}  // namespace game
