#pragma once

#include <map>
#include <memory>

#include "game/levels/BoostSystemModule/Infrastructure/IBooster.h"

namespace game {

// Makes one kind of booster. The module that brings the kind binds it.
class IBoosterFactory {
 public:
  virtual ~IBoosterFactory() = default;
  virtual std::string BoosterId() const = 0;
  virtual std::shared_ptr<IBooster> CreateBooster() = 0;
};

// Makes boosters of all kinds that are bound.
class IBoosterCreator {
 public:
  virtual ~IBoosterCreator() = default;
  // An unknown id is refused.
  virtual std::shared_ptr<IBooster> CreateBooster(const std::string& boosterId) = 0;
  // By their ids.
  virtual std::map<std::string, std::shared_ptr<IBooster>> CreateAllBoosters() = 0;
};

}  // namespace game
