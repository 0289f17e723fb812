#pragma once

#include "engine/core/Task.h"
#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// One way to win profile items.
class IProfileItemProgressService {
 public:
  virtual ~IProfileItemProgressService() = default;
  // Something may have changed for the item of this id.
  Event<const std::string&> ItemUpdated;

  virtual ProfileSourceType SourceType() const = 0;
  // Brings the player one step nearer to the item; ends with the attempt, however it went.
  virtual Task<> TryReceiveItem(std::shared_ptr<ProfileModel> model, CancellationToken token) = 0;
};

}  // namespace game
