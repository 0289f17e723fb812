#pragma once

#include <map>

#include "engine/core/Task.h"

namespace game {

// Pays what the player earns in an event, once. What nobody has come for is paid, unseen, when the event ends.
class IBaseStoryEventRewardService {
 public:
  virtual ~IBaseStoryEventRewardService() = default;
  virtual bool HasUnclaimedRewards() const = 0;
  // Pays all that is due and shows it. Ends when the last popup has closed, at once where nothing is due.
  virtual Task<> GiveRewards(CancellationToken token) = 0;
};

// A whole album.
class IStoryEventRewardService : public IBaseStoryEventRewardService {};

// Each chapter; then leftover items become lamps.
class IHolidayStoryEventRewardService : public IBaseStoryEventRewardService {
 public:
  using Rewards = std::map<std::string, int>;  // by item id

  // The rewards of the chapters after one up to another, together.
  virtual Rewards GetRewardsForChapter(int lastChapterRewardReceived, int lastCompleteChapter) const = 0;
  // Pays and shows these as the rewards up to this chapter.
  virtual Task<> GiveCompletedChapterRewards(int chapterNumber, Rewards rewards, CancellationToken token) = 0;
  // The gift after the lessons of the album, once in each event.
  virtual Task<> GiveRewardsForTutorialComplete(CancellationToken token) = 0;
};

// Turns the holiday items that are left when the album is complete into lamps.
class IHolidayStoryEventItemsRecalculationService {
 public:
  virtual ~IHolidayStoryEventItemsRecalculationService() = default;
  // Ends when the popup that shows them has closed, at once where nothing is left.
  virtual Task<> ExchangeItemsIntoBoosters(CancellationToken token) = 0;
};

}  // namespace game
