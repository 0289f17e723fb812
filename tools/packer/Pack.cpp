#include "tools/packer/Pack.h"

#include "content/BatchFileEntityContainer.pb.h"
#include "content/SegmentFileEntityContainer.pb.h"
#include "content/SegmentProperties.pb.h"
#include "tools/packer/Checks.h"
#include "tools/packer/Masks.h"
#include "tools/packer/Messages.h"
#include "tools/packer/Shorthand.h"

namespace packer {
namespace {

const std::string kSegment = "default";

// Another content has another version. A version must fit a JSON number: it has 53 bits (FNV-1a).
int64_t Version(const std::string& bytes) {
  uint64_t hash = 14695981039346656037u;
  for (const char byte : bytes) hash = (hash ^ static_cast<unsigned char>(byte)) * 1099511628211u;
  return static_cast<int64_t>(hash >> 11);
}

}  // namespace

std::map<std::string, std::string> Pack(Content& content, game::IAlphabetStorage& alphabets) {
  CompleteShorthand(content);
  HideLetters(content, alphabets);
  const auto messages = MakeMessages(content);
  if (content.mistakes.empty()) Check(content, alphabets);
  if (!content.mistakes.empty()) return {};

  ::content::SegmentFileEntityContainer segments;
  ::content::BatchFileEntityContainer batches;
  Json jsonLinks = Json::array(), jsonBatches = Json::array();
  auto& segment = *segments.add_items();
  segment.set_segmentname(kSegment);
  ::content::SegmentProperties properties;
  properties.set_id(kSegment);
  properties.set_android(true);
  segment.set_bytesegmentproperties(properties.SerializeAsString());

  for (const auto& [config, message] : messages) {
    const std::string bytes = message->SerializeAsString();
    if (bytes.empty()) continue;
    const int64_t version = Version(bytes);
    auto& link = *segment.add_linkedconfigs();
    link.set_configname(config);
    link.set_variantname(kSegment);
    link.set_v(version);
    auto& batch = *batches.add_items();
    batch.set_config(config);
    batch.set_variantname(kSegment);
    batch.set_v(version);
    batch.set_variantcontentbytes(bytes);
    jsonLinks.push_back({{"configName", config}, {"variantName", kSegment}, {"v", version}});
    jsonBatches.push_back({{"config", config},
                           {"v", version},
                           {"variantName", kSegment},
                           {"variantContent", content.configs.at(config).dump()}});
  }

  const Json jsonProperties = {{"id", kSegment}, {"Android", true}};
  const Json jsonSegments = Json::array(
      {Json{{"segmentName", kSegment}, {"linkedConfigs", jsonLinks}, {"segmentProperties", jsonProperties.dump()}}});
  return {{"segments.dat.gz", segments.SerializeAsString()},
          {"segments.gz", jsonSegments.dump()},
          {"batched/" + kSegment + ".dat.gz", batches.SerializeAsString()},
          {"batched/" + kSegment + ".gz", jsonBatches.dump()}};
}

}  // namespace packer
