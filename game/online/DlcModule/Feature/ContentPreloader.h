#pragma once

#include "game/online/DlcModule/Infrastructure/IContentPreloader.h"

namespace game {

class ContentPreloader final : public engine::Object, public IContentPreloader {
 public:
  engine::Task<> PreloadContent(std::string assetKeyOrLabel) override;
  engine::Task<int64_t> GetRequiredDownloadBytesSize(std::string assetId) override;

 private:
  engine::Task<> Download(std::string key);
};

}  // namespace game
