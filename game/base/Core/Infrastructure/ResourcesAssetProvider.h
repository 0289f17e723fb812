#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"

namespace game {

// Provides the content that ships with the game.
class ResourcesAssetProvider final : public IAssetProvider {
 public:
  engine::Task<bool> IsAssetLoaded(std::string, engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }

 protected:
  engine::Task<Content> Provide(std::string assetKey, Load load, engine::CancellationToken token) override;
  void Release(const std::string& assetKey, const Unload& unload) override { unload(assetKey); }
};

}  // namespace game
