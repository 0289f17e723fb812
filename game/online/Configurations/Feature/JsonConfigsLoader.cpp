#include "game/online/Configurations/Feature/JsonConfigsLoader.h"

#include "engine/data/Gzip.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/net/Http.h"

namespace game {
namespace {

using engine::Json;
using engine::JsonKeys;

// A segment as it is served; its properties are JSON within the JSON.
struct SegmentText {
  std::string segmentName;
  std::vector<ConfigVariantForSegment> linkedConfigs;
  std::string segmentProperties;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("segmentName", segmentName)("linkedConfigs", linkedConfigs)("segmentProperties", segmentProperties);
  }
};

// The list as it is cached.
struct CachedSegments {
  std::vector<SegmentText> segmentFileElement;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("SegmentFileElement", segmentFileElement);
  }
};

// What the server calls ".gz" may have been unpacked on the way.
std::string Unpack(const std::string& body, const std::string& url) {
  if (body.starts_with('{') || body.starts_with('[')) return body;
  std::string text = engine::Gzip::Inflate(body, engine::HttpAnswer::kLargestBody);
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
  Log::Info("[Configurations] Loaded {}.gz as bytes with gzip decompress fallback.", url.substr(url.rfind('/')));
  return text;
}

}  // namespace

Task<std::string> JsonConfigsLoader::Download(std::string url) {
  engine::HttpRequest request{.url = url};
  engine::HttpAnswer answer = co_await engine::Http::Send(request);
  engine::Http::Require(answer);
  std::string error;
  try {
    co_return Unpack(answer.body, url);
  } catch (const std::exception& e) {
    error = e.what();
  }
  try {
    request.url += ".json";
    answer = co_await engine::Http::Send(request);
    engine::Http::Require(answer);
  } catch (const engine::HttpException&) {
    throw std::runtime_error("Failed to load " + url + ". Error: " + error);
  }
  Log::Info("[Configurations] Loaded {}.json as gz loading fallback because of error:\n{}", url.substr(url.rfind('/')),
            error);
  co_return std::move(answer.body);
}

std::string JsonConfigsLoader::SegmentsToCache(const std::string& answer) const {
  return "{\"SegmentFileElement\": " + answer + "}";
}

std::vector<SegmentFileEntity> JsonConfigsLoader::ParseSegments(const std::string& cached) const {
  auto list = Json::Read<CachedSegments>(cached, JsonKeys::AnyCase);
  std::vector<SegmentFileEntity> segments;
  for (SegmentText& segment : list.segmentFileElement)
    segments.push_back({std::move(segment.segmentName), std::move(segment.linkedConfigs),
                        Json::Read<SegmentProperties>(segment.segmentProperties, JsonKeys::AnyCase)});
  return segments;
}

BaseConfigsLoader::Batches JsonConfigsLoader::ParseBatches(const std::string& text) const {
  return Json::Read<Batches>(text, JsonKeys::AnyCase);
}

std::string JsonConfigsLoader::Serialize(const Batches& batches) const { return Json::Write(batches); }

std::optional<BatchFileEntity> JsonConfigsLoader::ParseBatch(const std::string& text) const {
  if (text.starts_with('[')) return std::nullopt;
  return Json::Read<BatchFileEntity>(text, JsonKeys::AnyCase);
}

std::string JsonConfigsLoader::Serialize(const BatchFileEntity& batch) const { return Json::Write(batch); }

void JsonConfigsLoader::TryToMigrateOldUser(const std::string& cachePath) {
  if (_migrator.CheckIfMigrationNeeded(cachePath + "/segments.json"))
    _migrator.MigrateFromOldFilesToEncrypted(cachePath);
}

}  // namespace game
