/*
 * Runs stories that have no dates of their own: the end is counted from the moment a story begins,
 * and a cooldown separates it from the one before. CanBegin() is more than a question, as it may
 * correct stored times in the profile before it answers.
 */
#include "game/events/StoryEventModule/Feature/Services/StoryEventService.h"

namespace game {

using Names = StoryEventRemoteResourceNames;

StoryEventService::StoryEventService(StoryEventServices& services, const StoryEventCollection& events,
                                     IStoryEventAnalytics& analytics)
    : StoryEventServiceWithRecords(services, analytics,
                                   {Names::AllResourcesNames, TutorialType::StoryEventAlbum, LevelGroup::StoryEvent}),
      _events(events),
      _analytics(analytics) {}

StoryEventService::Content StoryEventService::ReadContent() const { return Read(_events); }

bool StoryEventService::CanBegin() {
  if (!BaseStoryEventService::CanBegin()) return false;
  if (Progress().IsEventStarted()) {
    // After the clock was set back, there is as much time as for a story that begins now.
    if (const int64_t latest = EndTimeOfNewEvent(); Progress().eventEndTime > latest)
      Store([latest](auto&, auto& progress) { progress.eventEndTime = latest; });
    return true;
  }
  // After the clock was set back, the wait begins anew.
  if (Record().lastEventEndTime > Services().Now()) SetLastEventEndTime();
  const auto event = std::static_pointer_cast<const StoryEventModel>(ActiveStoryEvent());
  // The correction above must come first. With a cooldown of 3600, a stored end of 5000 and a
  // clock at 4000, the end becomes 4000 and the next story can begin at 7600 instead of 8600.
  return Services().Now() >= Record().lastEventEndTime + event->cooldown;
}

int64_t StoryEventService::EndTimeOfNewEvent() const {
  // The lifetime is in days: 7 gives 604800 seconds. The int64_t factor keeps the product in 64
  // bits.
  return Services().Now() +
         std::static_pointer_cast<const StoryEventModel>(ActiveStoryEvent())->lifetime * int64_t{86400};
}

void StoryEventService::SetLastEventEndTime() {
  Services().profile.Change<StoryEventData>([now = Services().Now()](auto& data) { data.lastEventEndTime = now; });
}

}  // namespace game
