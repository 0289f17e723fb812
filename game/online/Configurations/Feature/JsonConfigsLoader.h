#pragma once

#include "game/online/Configurations/Feature/BaseConfigsLoader.h"

namespace game {

// Configurations as JSON, plain or compressed.
class JsonConfigsLoader final : public BaseConfigsLoader {
 public:
  JsonConfigsLoader(IEncryptedFilesHandler& files, ICachedFilesMigrator& migrator, UserSegmentService& segmentService)
      : BaseConfigsLoader(files, migrator, segmentService, ".actk", ".gz") {}

 protected:
  Task<std::string> Download(std::string url) override;
  std::string SegmentsToCache(const std::string& answer) const override;
  std::vector<SegmentFileEntity> ParseSegments(const std::string& cached) const override;
  Batches ParseBatches(const std::string& text) const override;
  std::string Serialize(const Batches& batches) const override;
  std::optional<BatchFileEntity> ParseBatch(const std::string& text) const override;
  std::string Serialize(const BatchFileEntity& batch) const override;
  void TryToMigrateOldUser(const std::string& cachePath) override;
  int ReaderCount() const override { return 1; }
};

}  // namespace game
