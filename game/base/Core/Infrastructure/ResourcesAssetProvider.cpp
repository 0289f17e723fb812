#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"

#include "engine/data/Log.h"

namespace game {

Task<ResourcesAssetProvider::Content> ResourcesAssetProvider::Provide(std::string assetKey, Load load,
                                                                      CancellationToken) {
  co_await engine::NextFrame();
  try {
    co_return load(assetKey);
  } catch (const engine::ContentException& exception) {
    Log::Error("Can't found asset {} \n {}", assetKey, exception.what());
  }
  co_return nullptr;
}

}  // namespace game
