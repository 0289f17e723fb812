#pragma once

#include <string>

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace game {

// Downloads content before it is needed. An address, the name of a group and an engine::AssetRef all serve as key.
class IContentPreloader {
 public:
  virtual ~IContentPreloader() = default;
  // From 0 to 1, each time that it has grown by a tenth.
  Event<float> OnAssetLoadingProgress;
  // Fails where the content could not be downloaded.
  virtual Task<> PreloadContent(std::string assetKeyOrLabel) = 0;
  // What is left to download.
  virtual Task<int64_t> GetRequiredDownloadBytesSize(std::string assetId) = 0;
};

}  // namespace game
