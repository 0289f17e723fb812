#pragma once

#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

struct ReviveData {
  int totalUsed = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("totalUsed", totalUsed);
  }
};

// Counts the revives of the player since the installation.
class ReviveModel {
 public:
  explicit ReviveModel(IUserProfile& userProfile) : _userProfile(userProfile) {}
  int GetTotalUsedRevives() const { return _userProfile.Get<ReviveData>().totalUsed; }
  void ActivateRevive() { _userProfile.Set(ReviveData{GetTotalUsedRevives() + 1}); }

 private:
  IUserProfile& _userProfile;
};

}  // namespace game
