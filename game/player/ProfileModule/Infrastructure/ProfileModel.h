#pragma once

namespace game {

// An avatar, a frame or the like, and how far the player is on the way to it.
class ProfileModel {
 public:
  virtual ~ProfileModel() = default;
  virtual bool IsPossibleToClaim() const = 0;
  virtual bool IsItemReceived() const = 0;
  virtual void SetAsReceived() = 0;
};

}  // namespace game
