#pragma once

#include "game/online/DlcModule/Infrastructure/IContentCleaner.h"

namespace game {

class ContentCleaner final : public engine::Object, public IContentCleaner {
 public:
  engine::Task<> ClearDependencyCacheAsync(std::string assetKeyOrLabel, engine::CancellationToken token) override;
  void ClearAllBundlesCache() override;
};

}  // namespace game
