#pragma once

#include "game/online/RuntimeConfigurationModule/Infrastructure/ILevelsPreloadService.h"
#include "game/play/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/StoreModule/Infrastructure/IStoreInitializerService.h"

// Services of which the game needs no more yet than that they start.
namespace game::stand_ins {

struct BoosterCounts final : IBoosterInventoryManager {
  void Initialize() override {}
};

struct Offers final : IOfferManager {
  void Initialize() override {}
};

struct ProfileItems final : IProfileService, IProfileItemsProvider, IProfileItemsRewardsProvider {
  void TryInitWithDefaultValues() override {}
  void SaveModel(const ProfileModel&) override {}
  const Items& CacheItems() override { return items; }
  void Initialize() override {}
  Items items;
};

struct Store final : IStoreInitializerService {
  engine::Task<> Initialize(engine::CancellationToken) override { return engine::CompletedTask(); }
  bool Initialized() const override { return true; }
};

// All levels come with the configuration.
struct LevelPacks final : ILevelsPreloadService {
  engine::Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string>, std::string,
                                                engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
};

}  // namespace game::stand_ins
