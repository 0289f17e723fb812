/*
 * Loads the list of segments, picks the player's segment and takes its configurations from the
 * cache or the server. LoadAndCache leaves what it fetched in memory; RewriteLocalCache writes it
 * later from the same fields, so it has to run before CleanupLoadedCache empties them. Parts
 * fetched during the game go another way: LoadConfigs downloads them, PersistConfigBatchContainers
 * adds them to the files and LoadCachedBatchContainers reads them back. All of these depend on the
 * segment or the file names that a load has settled. Reading batches and rewriting the cache do
 * their file work on a worker and then return to the main thread.
 */
#include "game/online/Configurations/Feature/BaseConfigsLoader.h"

#include <algorithm>

#include "engine/core/Waits.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/net/Http.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

using engine::Files;

namespace {

// Takes the place of the player's media source once a load has its segments; a load that stops
// earlier leaves the real one.
constexpr char kIgnoreMediaSource[] = "ignore";

// Without a slash, npos + 1 wraps to 0 and the whole path is the name.
std::string FileNameOf(const std::string& path) { return path.substr(path.rfind('/') + 1); }

// Names come from the server: none may lead out of the folder, or hide a file in it.
std::string ToFileName(const std::string& name) {
  const std::string escaped = engine::Http::Escape(name);
  // Replacing the first dot is enough, as both ".." and hidden names begin with one: ".a" becomes
  // "%2Ea".
  return escaped.starts_with('.') ? "%2E" + escaped.substr(1) : escaped;
}

const SegmentFileEntity* FindSegment(const std::vector<SegmentFileEntity>& segments, const std::string& name) {
  return Find(segments, name, &SegmentFileEntity::segmentName);
}

}  // namespace

const SegmentFileEntity* BaseConfigsLoader::CurrentSegmentEntity() const {
  return FindSegment(_segments, _currentSegment);
}

std::string BaseConfigsLoader::PathOf(const std::string& cachePath, const std::string& config,
                                      const std::string& variant) const {
  // Writers and readers must all build the path here, or they would miss each other's files.
  return cachePath + "/" + ToFileName(config + "_" + variant) + _fileEnd;
}

std::optional<std::string> BaseConfigsLoader::ReadFile(const std::string& path) const {
  const std::string name = FileNameOf(path);
  // Has to come before the read, which asks for the device's password alone.
  _migrator.MigrateFileToNewPassword(name, path, PasswordType::ServerUserIdBased, PasswordType::DeviceIdBased);
  return _files.ReadEncryptedFileBytes(name, path, PasswordType::DeviceIdBased);
}

Task<> BaseConfigsLoader::LoadAndCache(std::string loadingUrl, std::string cachePath, UserSegmentData user,
                                       std::optional<ConfigBatchRequest> request, CancellationToken token) {
  _currentMediaSource = user.mediaSource;
  // Provisional when online: the answer is known only after the cache has been compared with the
  // new list.
  _isFromCache = _isOfflineMode;
  std::vector<SegmentFileEntity> segments = co_await LoadSegments(loadingUrl, cachePath);
  // Stopping here keeps the segments and configurations of the former load.
  if (segments.empty() || token.stop_requested()) co_return;

  _segments = std::move(segments);
  // The service needs the new list before ChooseSegment asks it for the player's segment.
  _segmentService.SetSegments(_segments);
  _currentSegment = ChooseSegment(user);
  _currentMediaSource = kIgnoreMediaSource;
  _configs.clear();
  // Runs before the cache is read, so that migrated files can already count in this load.
  TryToMigrateOldUser(cachePath);

  const std::vector<ConfigVariantForSegment> links = LinkedConfigs(request);
  Batches batches = co_await LoadAllCachedConfigBatches(cachePath, links);
  if (_isOfflineMode) {
    Log::Info("[Configurations] Loaded cache (offline mode)");
  } else {
    // The list on disk is still the former one, since LoadSegments keeps the new one in memory. A
    // single outdated configuration sends the whole request to the server.
    _isFromCache = IsCacheCurrent(LoadCachedSegments(SegmentsPath(cachePath)), batches, links);
    if (!_isFromCache) batches = co_await LoadConfigs(loadingUrl, request);
  }
  for (BatchFileEntity& batch : batches) _configs[batch.config].push_back(std::move(batch));
  // A load cancelled this late keeps its configurations but does not set itself as loaded.
  _isLoaded = !_configs.empty() && !token.stop_requested();
}

Task<std::vector<SegmentFileEntity>> BaseConfigsLoader::LoadSegments(std::string loadingUrl, std::string cachePath) {
  if (_isOfflineMode) co_return LoadCachedSegments(SegmentsPath(cachePath));
  const std::string answer = co_await Download(loadingUrl + "/segments" + _addressEnd);
  // The answer is brought into its cached form before parsing, so one parser serves both sources
  // and RewriteLocalCache can write this very text.
  _segmentsText = SegmentsToCache(answer);
  co_return ParseSegments(_segmentsText);
}

std::string BaseConfigsLoader::ChooseSegment(const UserSegmentData& user) {
  // Offline the service is not asked: the player's stored segment holds as long as the cached list
  // has it.
  if (_isOfflineMode)
    return FindSegment(_segments, user.segmentName) ? user.segmentName : UserSegmentService::DefaultSegmentName;
  try {
    const std::string segment = _segmentService.UpdateUserSegment(user);
    Log::Info("[Segment Service] User segment: {}", segment);
    return segment;
  } catch (const std::exception& e) {
    Log::Error(
        "Error while receiving segment. SegmentName: {}, MediaSource: {}, PrevMediaSource: {}, isUserNew: {}, Error "
        "message: {}",
        user.segmentName, user.mediaSource, user.prevMediaSource, user.isUserNewlyCreated ? "True" : "False", e.what());
    return UserSegmentService::DefaultSegmentName;
  }
}

std::vector<ConfigVariantForSegment> BaseConfigsLoader::LinkedConfigs(
    const std::optional<ConfigBatchRequest>& request) const {
  const SegmentFileEntity* segment = CurrentSegmentEntity();
  if (!segment) return {};
  std::vector<ConfigVariantForSegment> links = segment->linkedConfigs;
  if (request) {
    const std::vector<std::string> wanted = request->GetAllCollections();
    std::erase_if(links, [&](const auto& link) { return !Contains(wanted, link.configName); });
  }
  return links;
}

bool BaseConfigsLoader::IsCacheCurrent(const std::vector<SegmentFileEntity>& cachedSegments,
                                       const Batches& cachedBatches,
                                       const std::vector<ConfigVariantForSegment>& links) const {
  const SegmentFileEntity* cached = FindSegment(cachedSegments, _currentSegment);
  // Without this check a segment that is not in the list would have no links, and all_of over
  // nothing would call the cache current.
  if (!cached || !CurrentSegmentEntity()) return false;
  // The cached list may be ahead, but the batch must match exactly: for a link with v 5, a list
  // with 7 and a batch with 5 pass, while a batch with 4 does not.
  return std::ranges::all_of(links, [&](const ConfigVariantForSegment& link) {
    const bool isKnown = std::ranges::any_of(cached->linkedConfigs, [&](const ConfigVariantForSegment& known) {
      return known.configName == link.configName && known.variantName == link.variantName && known.v >= link.v;
    });
    return isKnown && std::ranges::any_of(cachedBatches, [&](const BatchFileEntity& batch) {
             return batch.config == link.configName && batch.variantName == link.variantName && batch.v == link.v;
           });
  });
}

Task<> BaseConfigsLoader::RewriteLocalCache(std::string cachePath) {
  if (_isFromCache) co_return;
  // Each file is replaced at once, and the list last: an interrupted write leaves a cache that can be read.
  std::map<std::string, std::string> files;
  std::set<std::string> kept{SegmentsPath(cachePath)};
  // Levels that came in parts stay while the segment names them: they may be current, or all that there is.
  for (const ConfigVariantForSegment& link : LinkedConfigs({}))
    kept.insert(PathOf(cachePath, link.configName, link.variantName));
  for (const auto& [config, batches] : _configs)
    for (const BatchFileEntity& batch : batches) files[PathOf(cachePath, config, batch.variantName)] = Serialize(batch);
  // Copied, like the serialized batches above, before leaving the main thread: the worker then
  // does not read fields that a later load may change.
  const std::string segmentsPath = SegmentsPath(cachePath), segmentsText = _segmentsText;

  co_await engine::ToWorker();
  try {
    const auto write = [this](const std::string& path, const std::string& text) {
      _files.WriteEncryptedFileBytes(FileNameOf(path), path, text, PasswordType::DeviceIdBased);
    };
    for (const auto& [path, text] : files) write(path, text);
    write(segmentsPath, segmentsText);
    // Reached only when all writes went through. If one throws, the old files stay.
    for (const std::string& name : Files::List(cachePath)) {
      const std::string path = cachePath + "/" + name;
      if (!kept.contains(path) && !files.contains(path)) Files::Delete(path);
    }
  } catch (const std::exception& e) {
    Log::Error("[ConfigsLoader] Failed to clean the cache: {}", e.what());
  }
  // Outside the try block, so the caller is back on the main thread after a failure too.
  co_await engine::ToMain();
  Log::Info("[Configurations] Rewrite local cache");
}

std::vector<SegmentFileEntity> BaseConfigsLoader::LoadCachedSegments(const std::string& path) const {
  try {
    const std::optional<std::string> text = ReadFile(path);
    if (text && !text->empty()) return ParseSegments(*text);
  } catch (const std::exception& e) {
    Log::Warning("[ConfigsLoader] Failed to read cached '{}': {}", FileNameOf(path), e.what());
  }
  // An empty list means no usable cache: offline the load ends there, online everything is
  // downloaded.
  return {};
}

Task<BaseConfigsLoader::Batches> BaseConfigsLoader::LoadAllCachedConfigBatches(
    std::string cachePath, std::vector<ConfigVariantForSegment> links) {
  // Neighbours go to the same reader, so that the batches stay in their order.
  const size_t size = std::max<size_t>(1, (links.size() + ReaderCount() - 1) / ReaderCount());
  std::vector<Task<Batches>> readers;
  for (size_t begin = 0; begin < links.size(); begin += size) {
    std::vector<std::string> paths;
    for (size_t i = begin; i < std::min(links.size(), begin + size); ++i)
      paths.push_back(PathOf(cachePath, links[i].configName, links[i].variantName));
    readers.push_back(ReadBatches(std::move(paths)));
  }
  std::vector<Batches> parts = co_await engine::WhenAll(std::move(readers));
  Batches batches;
  for (Batches& part : parts) std::ranges::move(part, std::back_inserter(batches));
  co_return batches;
}

Task<BaseConfigsLoader::Batches> BaseConfigsLoader::ReadBatches(std::vector<std::string> paths) {
  co_await engine::ToWorker();
  Batches batches;
  for (const std::string& path : paths) {
    // Caught for each file, so a bad one costs only its own configuration. Online, IsCacheCurrent
    // then misses that batch and the load turns to the server.
    try {
      const std::optional<std::string> text = ReadFile(path);
      if (!text) continue;
      if (std::optional<BatchFileEntity> batch = ParseBatch(*text))
        batches.push_back(std::move(*batch));
      else if (_isOfflineMode)  // a part is better than nothing, but no current configuration
        std::ranges::move(ParseBatches(*text), std::back_inserter(batches));
    } catch (const std::exception& e) {
      Log::Warning("[ConfigsLoader] Failed to read cached '{}': {}", FileNameOf(path), e.what());
    }
  }
  co_await engine::ToMain();
  co_return batches;
}

Task<BaseConfigsLoader::Batches> BaseConfigsLoader::LoadConfigs(std::string loadingUrl,
                                                                std::optional<ConfigBatchRequest> request) {
  // The address names the current segment, so a load must have chosen one before parts are
  // requested.
  std::string url = loadingUrl + "/batched/" + engine::Http::Escape(_currentSegment) + _addressEnd;
  if (request) url = request->ToQueryUrl(url);
  const std::string text = co_await Download(url);
  co_return ParseBatches(text);
}

BaseConfigsLoader::Batches BaseConfigsLoader::LoadCachedBatchContainers(const std::string& cachePath,
                                                                        const std::vector<std::string>& collections) {
  Batches batches;
  const SegmentFileEntity* segment = CurrentSegmentEntity();
  if (!segment) return batches;
  std::map<std::string, std::string> variants;
  // If a configuration is linked twice, the last link wins.
  for (const ConfigVariantForSegment& link : segment->linkedConfigs) variants[link.configName] = link.variantName;
  for (const std::string& name : collections) {
    const auto variant = variants.find(name);
    // Collections that the segment does not link are left out without an error.
    if (variant == variants.end()) continue;
    std::ranges::move(ReadContainer(PathOf(cachePath, name, variant->second)), std::back_inserter(batches));
  }
  return batches;
}

BaseConfigsLoader::Batches BaseConfigsLoader::ReadContainer(const std::string& path) const {
  if (!Files::Exists(path)) return {};
  try {
    const auto text = _files.ReadEncryptedFileBytes(FileNameOf(path), path, PasswordType::DeviceIdBased);
    if (!text) return {};
    if (std::optional<BatchFileEntity> batch = ParseBatch(*text)) return {std::move(*batch)};
    return ParseBatches(*text);
  } catch (const std::exception& e) {
    Log::Warning("[ConfigsLoader] Failed to read cached '{}': {}", FileNameOf(path), e.what());
    return {};
  }
}

void BaseConfigsLoader::PersistConfigBatchContainers(const Batches& batches, const std::string& cachePath,
                                                     bool overwrite, const Versions& inUse) {
  std::map<std::string, Batches> files;
  // Grouped by path, so that each file is read and written at most once. Batches without bytes are
  // not stored.
  for (const BatchFileEntity& batch : batches)
    if (!batch.variantContentBytes.empty()) files[PathOf(cachePath, batch.config, batch.variantName)].push_back(batch);

  for (const auto& [path, added] : files) {
    // Without `overwrite` only new files are made; existing ones are not even read.
    if (!overwrite && Files::Exists(path)) continue;
    // A missing or unreadable file gives an empty list and is then built anew from the added
    // batches.
    Batches stored = ReadContainer(path);
    const size_t before = stored.size();
    // Drops versions no longer in use. With 3 and 4 stored, 4 in use and 5 added, the file ends
    // with 4 and 5.
    std::erase_if(stored, [&](const BatchFileEntity& batch) { return !inUse.contains({batch.config, batch.v}); });
    bool isChanged = stored.size() != before;
    for (const BatchFileEntity& batch : added) {
      // Compares all fields, so the same version with other content is added beside the stored
      // one.
      if (Contains(stored, batch)) continue;
      stored.push_back(batch);
      isChanged = true;
    }
    // Adding only what is already there costs no write.
    if (isChanged)
      _files.WriteEncryptedFileBytes(FileNameOf(path), path, Serialize(stored), PasswordType::DeviceIdBased);
  }
}

void BaseConfigsLoader::CleanupStoredData(const std::string& cachePath) {
  // The list of segments goes with the folder, so an offline load finds nothing until the cache is
  // written again.
  if (!Files::FolderExists(cachePath)) return;
  Files::DeleteTree(cachePath);
  Log::Info("Directory {} has been deleted", cachePath);
}

}  // namespace game
