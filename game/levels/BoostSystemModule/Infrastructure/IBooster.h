#pragma once

#include <string>

namespace game {

// A kind of booster as it is held during play.
class IBooster {
 public:
  virtual ~IBooster() = default;
  virtual std::string ID() const = 0;
  virtual std::string Name() const = 0;
  virtual int Count() const = 0;
  // The journey level from which it can be used.
  virtual int UnlockLevel() const = 0;
  // How many a rewarded ad and the first tutorial bring.
  virtual int AdReward() const = 0;
  virtual int TutorialReward() const = 0;
  virtual void UpdateCount(int newCount) = 0;
};

}  // namespace game
