#pragma once

#include "game/online/DlcModule/Infrastructure/IContentCleaner.h"

namespace game {

class ContentCleaner final : public Object, public IContentCleaner {
 public:
  Task<> ClearDependencyCacheAsync(std::string assetKeyOrLabel, CancellationToken token) override;
  void ClearAllBundlesCache() override;
};

}  // namespace game
