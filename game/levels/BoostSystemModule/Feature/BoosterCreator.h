#pragma once

#include "game/levels/BoostSystemModule/Infrastructure/IBoosterCreator.h"

namespace game {

class BoosterCreator final : public IBoosterCreator {
 public:
  // Two factories for one booster are refused.
  explicit BoosterCreator(const std::vector<IBoosterFactory*>& factories) {
    for (IBoosterFactory* factory : factories)
      if (!_factories.emplace(factory->BoosterId(), factory).second)
        throw std::invalid_argument("Two factories make the booster " + factory->BoosterId());
  }

  std::shared_ptr<IBooster> CreateBooster(const std::string& boosterId) override {
    if (boosterId.empty()) throw std::invalid_argument("Booster ID cannot be null or empty.");
    const auto factory = _factories.find(boosterId);
    if (factory == _factories.end()) throw std::out_of_range("Booster with id " + boosterId + " not found.");
    return factory->second->CreateBooster();
  }
  std::map<std::string, std::shared_ptr<IBooster>> CreateAllBoosters() override {
    std::map<std::string, std::shared_ptr<IBooster>> boosters;
    for (const auto& [id, factory] : _factories) boosters[id] = factory->CreateBooster();
    return boosters;
  }

 private:
  std::map<std::string, IBoosterFactory*> _factories;
};

}  // namespace game
