#pragma once

#include "game/online/DlcModule/Infrastructure/IContentPreloader.h"

namespace game {

class ContentPreloader final : public Object, public IContentPreloader {
 public:
  Task<> PreloadContent(std::string assetKeyOrLabel) override;
  Task<int64_t> GetRequiredDownloadBytesSize(std::string assetId) override;

 private:
  Task<> Download(std::string key);
};

}  // namespace game
