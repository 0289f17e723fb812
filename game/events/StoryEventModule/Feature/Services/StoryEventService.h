#pragma once

#include "content/StoryEventCollection.pb.h"
#include "game/events/StoryEventModule/Feature/Services/BaseStoryEventService.h"

namespace game {

// Stories come one after another, in the order of the content. Each lasts some days from the moment it begins.
class StoryEventService final : public StoryEventServiceWithRecords<StoryEventData, StoryEventLevelProgressData>,
                                public IStoryEventService {
 public:
  StoryEventService(StoryEventServices& services, const StoryEventCollection& events, IStoryEventAnalytics& analytics);

 protected:
  Content ReadContent() const override;
  bool CanBegin() override;
  int64_t EndTimeOfNewEvent() const override;
  void OnLevelCompleted(int levels) override { _analytics.TrackStoryLevelCompletion(levels); }
  void OnEnded() override { SetLastEventEndTime(); }

 private:
  void SetLastEventEndTime();

  const StoryEventCollection& _events;
  IStoryEventAnalytics& _analytics;
};

}  // namespace game
