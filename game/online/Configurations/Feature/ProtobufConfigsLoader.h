#pragma once

#include "game/online/Configurations/Feature/BaseConfigsLoader.h"

namespace game {

// Configurations as protocol buffer messages.
class ProtobufConfigsLoader final : public BaseConfigsLoader {
 public:
  ProtobufConfigsLoader(IEncryptedFilesHandler& files, ICachedFilesMigrator& migrator,
                        UserSegmentService& segmentService)
      : BaseConfigsLoader(files, migrator, segmentService, ".dat.actk", ".dat.gz") {}

 protected:
  Task<std::string> Download(std::string url) override;
  std::vector<SegmentFileEntity> ParseSegments(const std::string& cached) const override;
  Batches ParseBatches(const std::string& text) const override;
  std::string Serialize(const Batches& batches) const override;
  std::optional<BatchFileEntity> ParseBatch(const std::string& text) const override;
  std::string Serialize(const BatchFileEntity& batch) const override;
  int ReaderCount() const override;
};

}  // namespace game
