#pragma once

#include <map>
#include <memory>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBooster.h"

namespace game {

// The boosters of the play screen. An unknown one is reported, and counts as nothing.
class IGameplayBoosterManager {
 public:
  using Boosters = std::map<std::string, std::shared_ptr<IBooster>>;

  virtual ~IGameplayBoosterManager() = default;
  // The id of a booster that was spent.
  Event<const std::string&> BoosterActivationInitiated;

  // By their ids.
  virtual const Boosters& GetBoosters() = 0;
  virtual std::string GetBoosterNameById(const std::string& boosterId) = 0;
  virtual int GetBoosterCount(const std::string& boosterId) = 0;
  // What the first tutorial brings.
  virtual int GetBoosterTutorialReward(const std::string& boosterId) = 0;
  virtual void AddBoosterTutorialReward(const std::string& boosterId) = 0;
  // Spends one, inside the call. Where none is left it offers an ad that brings some, and answers false.
  virtual Task<bool> TryUseBoosterAsync(std::string placement, std::string boosterId, CancellationToken token) = 0;
};

}  // namespace game
