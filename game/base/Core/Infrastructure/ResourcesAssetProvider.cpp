#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"

#include "engine/data/Log.h"

namespace game {

engine::Task<ResourcesAssetProvider::Content> ResourcesAssetProvider::Provide(std::string assetKey, Load load,
                                                                              engine::CancellationToken) {
  co_await engine::NextFrame();
  try {
    co_return load(assetKey);
  } catch (const engine::ContentException& exception) {
    engine::Log::Error("Can't found asset {} \n {}", assetKey, exception.what());
  }
  co_return nullptr;
}

}  // namespace game
