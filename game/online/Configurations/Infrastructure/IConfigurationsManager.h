#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/online/Configurations/Infrastructure/ConfigBatchRequest.h"
#include "game/online/Configurations/Infrastructure/ConfigVariantForSegment.h"
#include "game/online/Configurations/Infrastructure/UserSegmentData.h"

namespace game {

// Loads the remote configuration of the player's segment into the settings and collections.
class IConfigurationsManager {
 public:
  virtual ~IConfigurationsManager() = default;

  // Raised after each completed load.
  virtual Event<>& OnConfigurationsLoaded() = 0;
  virtual bool Inited() const = 0;

  // Of the last load: the segment, the names of all segments, and what was loaded in which version.
  virtual std::string CurrentSegment() const = 0;
  virtual std::string CurrentMediaSource() const = 0;
  virtual std::vector<std::string> SegmentNames() const = 0;
  virtual const std::map<std::string, std::vector<ConfigVariantForSegment>>& ConfigsVersions() const = 0;

  // End when everything is loaded, however long that takes, or when they are cancelled. Without options everything
  // comes from the default host.
  virtual Task<> LoadCollections(UserSegmentData user, CancellationToken token) = 0;
  virtual Task<> LoadCollections(ConfigLoadOptions options, UserSegmentData user, CancellationToken token) = 0;

  // Awaited whenever nothing could be loaded, before the next try; it replaces an earlier one.
  virtual void RegisterErrorsObserver(std::function<Task<>()> onError) = 0;
  // To be called before a further load.
  virtual void Reset() = 0;
};

}  // namespace game
