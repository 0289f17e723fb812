#pragma once

namespace game {

// Lets testers begin anew at the next start.
class IUserProfileReset {
 public:
  virtual ~IUserProfileReset() = default;
  // Every record is a new player's, but for the one that knows the tester.
  virtual void ResetRecords() = 0;
  // What is set from now on, by whatever the game does while it ends, is not kept.
  virtual void StopSaving() = 0;
};

}  // namespace game
