#pragma once

#include "game/base/Core/Infrastructure/AssetLoaderBase.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterViewCreator.h"

namespace game {

class AssetBoosterResourcesLoader final : public AssetLoaderBase, public IBoosterResourcesLoader {
 public:
  using AssetLoaderBase::AssetLoaderBase;
  Task<Asset<BaseBoosterView>> LoadBoosterAssetAsync(std::string assetKey, CancellationToken token) override {
    return LoadAssetAsync<BaseBoosterView>(std::move(assetKey), std::move(token));
  }
};

class BoosterViewCreator final : public IBoosterViewCreator {
 public:
  explicit BoosterViewCreator(const std::vector<IBoosterViewFactory*>& factories) : _factories(factories) {}

  Task<Ref<BaseBoosterView>> CreateBoosterViewAsync(std::string boosterId, Ref<SceneObject> parent,
                                                    CancellationToken token) override {
    for (IBoosterViewFactory* factory : _factories)
      if (factory->BoosterId() == boosterId) return factory->CreateBoosterViewAsync(parent, std::move(token));
    throw std::out_of_range("Booster view factory with id " + boosterId + " not found.");
  }

 private:
  const std::vector<IBoosterViewFactory*> _factories;
};

}  // namespace game
