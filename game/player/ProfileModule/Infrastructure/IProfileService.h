#pragma once

#include "engine/core/Event.h"
#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// The player's character, frame and nickname, and the way to more of them.
class IProfileService {
 public:
  virtual ~IProfileService() = default;
  // The popup about a won item has closed.
  Event<> RewardFlyEnded;

  // Whether the journey has reached the level where the profile opens.
  virtual bool IsActive() const = 0;
  virtual bool IsTutorialComplete() const = 0;
  virtual bool IsProfilePopupOpened() const = 0;
  // How the configuration names the sources; nothing for an unknown name.
  virtual std::optional<ProfileSourceType> TryGetItemType(const std::string& key) const = 0;
  // Stores how far the player is with an item; never fails.
  virtual void SaveModel(const ProfileModel& profileModel) = 0;
  // Fills in what the player has not chosen yet.
  virtual void TryInitWithDefaultValues() = 0;
  // The profile item that a product of the store brings: what stands behind its last "_".
  virtual std::string GetItemIdFromProductId(const std::string& productId) const = 0;
  virtual void CallRewardFlyEndedEvent() { RewardFlyEnded.Raise(); }
  // Tells how a locked item is won; nothing where its source has no such text.
  virtual std::optional<std::string> GetItemTooltipInfoText(const ProfileModel& profileModel) const = 0;
};

}  // namespace game
