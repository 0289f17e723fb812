#pragma once

#include <memory>
#include <string>

#include "engine/core/Task.h"

namespace game {

struct BaseStoryEventModel {
  std::string remoteResourcesGroup;  // the asset group with the event's pictures and music; may be empty
};

// What story events and holiday events have in common.
class IBaseStoryEventService {
 public:
  virtual ~IBaseStoryEventService() = default;
  // Goes on with the event that the player has begun.
  virtual engine::Task<> Initialize(engine::CancellationToken token) = 0;
  // Nothing when no event is active.
  virtual std::shared_ptr<const BaseStoryEventModel> ActiveStoryEvent() const = 0;
};

class IStoryEventService : public IBaseStoryEventService {};
class IHolidayStoryEventService : public IBaseStoryEventService {};

}  // namespace game
