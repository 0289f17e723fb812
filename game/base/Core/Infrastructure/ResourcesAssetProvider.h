#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"

namespace game {

// Provides the content that ships with the game.
class ResourcesAssetProvider final : public IAssetProvider {
 public:
  Task<bool> IsAssetLoaded(std::string, CancellationToken) override { return CompletedTask(true); }

 protected:
  Task<Content> Provide(std::string assetKey, Load load, CancellationToken token) override;
  void Release(const std::string& assetKey, const Unload& unload) override { unload(assetKey); }
};

}  // namespace game
