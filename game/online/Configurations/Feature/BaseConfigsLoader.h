#pragma once

#include <optional>
#include <set>

#include "engine/core/Task.h"
#include "game/base/AntiFraudModule/Infrastructure/ICachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/online/Configurations/Feature/BatchFileEntity.h"
#include "game/online/Configurations/Feature/UserSegmentService.h"
#include "game/online/Configurations/Infrastructure/ConfigBatchRequest.h"

namespace game {

// Fetches the list of segments and the configurations of the player's segment, and keeps the last good ones in a
// folder of encrypted files. Derived loaders know one form in which they are served.
class BaseConfigsLoader : public Object {
 public:
  using Batches = std::vector<BatchFileEntity>;
  using Versions = std::set<std::pair<std::string, int64_t>>;  // each with the name of its configuration

  // Takes the configurations from the cache where it is current or where the loader is offline, else from the server.
  // Where there is nothing to load it ends without being loaded.
  Task<> LoadAndCache(std::string loadingUrl, std::string cachePath, UserSegmentData user,
                      std::optional<ConfigBatchRequest> request, CancellationToken token);
  // Writes what the last load fetched, once it has proved good. What the cache held before goes.
  Task<> RewriteLocalCache(std::string cachePath);

  bool IsLoaded() const { return _isLoaded; }
  void Reset() { _isLoaded = false; }
  bool IsOfflineMode() const { return _isOfflineMode; }
  void SetOfflineMode(bool isOfflineModeEnabled) { _isOfflineMode = isOfflineModeEnabled; }
  // Whether the last load took the configurations from the cache.
  bool IsFromCache() const { return _isFromCache; }

  // By configuration; emptied when they are read.
  const std::map<std::string, Batches>& Configs() const { return _configs; }
  void CleanupLoadedCache() { _configs.clear(); }

  const std::vector<SegmentFileEntity>& Segments() const { return _segments; }
  const std::string& CurrentSegment() const { return _currentSegment; }
  // Nothing where the current segment is not in the list.
  const SegmentFileEntity* CurrentSegmentEntity() const;
  const std::string& CurrentMediaSource() const { return _currentMediaSource; }

  // Parts of configurations, fetched while the game runs: one download, what the cache holds of them, and adding to it.
  // A batch that the cache holds already is not added again, and those that are in use stay beside newer ones: they may
  // be other levels. The cache may be changed on a worker.
  Task<Batches> LoadConfigs(std::string loadingUrl, std::optional<ConfigBatchRequest> request);
  Batches LoadCachedBatchContainers(const std::string& cachePath, const std::vector<std::string>& collections);
  void PersistConfigBatchContainers(const Batches& batches, const std::string& cachePath, bool overwrite,
                                    const Versions& inUse);

  void CleanupStoredData(const std::string& cachePath);

 protected:
  // `fileEnd` ends the names of cached files, `addressEnd` the addresses.
  BaseConfigsLoader(IEncryptedFilesHandler& files, ICachedFilesMigrator& migrator, UserSegmentService& segmentService,
                    std::string fileEnd, std::string addressEnd)
      : _migrator(migrator),
        _files(files),
        _segmentService(segmentService),
        _fileEnd(std::move(fileEnd)),
        _addressEnd(std::move(addressEnd)) {}

  virtual Task<std::string> Download(std::string url) = 0;
  // How the downloaded list of segments is kept.
  virtual std::string SegmentsToCache(const std::string& answer) const { return answer; }
  virtual std::vector<SegmentFileEntity> ParseSegments(const std::string& cached) const = 0;
  // What is downloaded, and what PersistConfigBatchContainers writes.
  virtual Batches ParseBatches(const std::string& text) const = 0;
  virtual std::string Serialize(const Batches& batches) const = 0;
  // What a load writes for each configuration; nothing where the text is a list of batches.
  virtual std::optional<BatchFileEntity> ParseBatch(const std::string& text) const = 0;
  virtual std::string Serialize(const BatchFileEntity& batch) const = 0;
  // Brings the cache of an older version of the game into today's form.
  virtual void TryToMigrateOldUser(const std::string&) {}
  // On how many threads the cache is read.
  virtual int ReaderCount() const = 0;

  ICachedFilesMigrator& _migrator;

 private:
  std::string PathOf(const std::string& cachePath, const std::string& config, const std::string& variant) const;
  std::string SegmentsPath(const std::string& cachePath) const { return cachePath + "/segments" + _fileEnd; }
  std::optional<std::string> ReadFile(const std::string& path) const;
  std::vector<SegmentFileEntity> LoadCachedSegments(const std::string& path) const;
  // Whether a load wrote the file, or parts that came later.
  Batches ReadContainer(const std::string& path) const;
  // From the cache or from the server, like all that a load brings.
  Task<std::vector<SegmentFileEntity>> LoadSegments(std::string loadingUrl, std::string cachePath);
  std::string ChooseSegment(const UserSegmentData& user);
  // What the current segment uses; with a request, only what it names.
  std::vector<ConfigVariantForSegment> LinkedConfigs(const std::optional<ConfigBatchRequest>& request) const;

  Task<Batches> LoadAllCachedConfigBatches(std::string cachePath, std::vector<ConfigVariantForSegment> links);
  Task<Batches> ReadBatches(std::vector<std::string> paths);
  bool IsCacheCurrent(const std::vector<SegmentFileEntity>& cachedSegments, const Batches& cachedBatches,
                      const std::vector<ConfigVariantForSegment>& links) const;

  IEncryptedFilesHandler& _files;
  UserSegmentService& _segmentService;
  const std::string _fileEnd;
  const std::string _addressEnd;

  bool _isLoaded = false;
  bool _isOfflineMode = false;
  bool _isFromCache = false;
  std::string _segmentsText;  // for the cache
  std::vector<SegmentFileEntity> _segments;
  std::string _currentSegment;
  std::string _currentMediaSource;
  std::map<std::string, Batches> _configs;
};

}  // namespace game
