#pragma once

#include "engine/core/Event.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/DailyGoals.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// A few goals for each day, and a gift for those who reach them all.
class IDailyMissionOfferService : public ICollectableOfferService {
 public:
  // The goals were replaced at midnight.
  Event<> GoalsUpdatedForNewDay;
  // A goal has come so much further, now that its pending progress is applied.
  Event<DailyGoalType, int> GoalProgressUpdated;

  // The player has today's gift.
  virtual bool HasClaimedReward() const = 0;
  virtual const DailyGoals& CurrentGoals() const = 0;
  // Seconds until midnight.
  virtual ReactiveProperty<int64_t>& TimeLeft() = 0;
  // Applies all pending progress, and tells whether the gift can be collected.
  virtual bool ApplyProgressAndCheckIfRewardReady() = 0;
  // Whether it can be, once that is done.
  virtual bool IsRewardIsGoingToBeReceived() const = 0;
  // For testers who have changed the saved missions; otherwise the next save would bring the old ones back.
  virtual void ReadProgressAnew() = 0;
};

}  // namespace game
