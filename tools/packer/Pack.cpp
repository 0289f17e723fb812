/*
 * Completes, masks and checks the content, then serializes each message once and writes the result
 * twice, as protobuf and as JSON. Both forms are built from the same Packed list, so their names,
 * order and versions agree. The steps work on one shared content and may add mistakes to it; with
 * any mistake no file is made.
 */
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
  // Where char is signed, bytes from 128 up would be sign-extended without the cast, and the
  // version would depend on the platform.
  for (const char byte : bytes) hash = (hash ^ static_cast<unsigned char>(byte)) * 1099511628211u;
  // Of 64 bits 53 remain, so the version is at most 2^53 - 1 and never negative.
  return static_cast<int64_t>(hash >> 11);
}

struct Packed {
  std::string config;
  std::string bytes;  // of its message
  int64_t version;
};

void AddMessages(std::map<std::string, std::string>& files, const std::vector<Packed>& packed) {
  ::content::SegmentFileEntityContainer segments;
  ::content::BatchFileEntityContainer batches;
  auto& segment = *segments.add_items();
  segment.set_segmentname(kSegment);
  ::content::SegmentProperties properties;
  properties.set_id(kSegment);
  properties.set_android(true);
  segment.set_bytesegmentproperties(properties.SerializeAsString());

  for (const auto& [config, bytes, version] : packed) {
    auto& link = *segment.add_linkedconfigs();
    link.set_configname(config);
    link.set_variantname(kSegment);
    link.set_v(version);
    auto& batch = *batches.add_items();
    batch.set_config(config);
    batch.set_variantname(kSegment);
    batch.set_v(version);
    batch.set_variantcontentbytes(bytes);
  }
  files["segments.dat.gz"] = segments.SerializeAsString();
  files["batched/" + kSegment + ".dat.gz"] = batches.SerializeAsString();
}

// The same for those who can't read the messages.
void AddJson(std::map<std::string, std::string>& files, const std::vector<Packed>& packed, const Content& content) {
  Json jsonLinks = Json::array(), jsonBatches = Json::array();
  // The lookup with at() finds each name, because the messages were made from the keys of
  // content.configs. The content goes in as a string of JSON, as the other form holds it as bytes.
  for (const auto& [config, bytes, version] : packed) {
    jsonLinks.push_back({{"configName", config}, {"variantName", kSegment}, {"v", version}});
    jsonBatches.push_back({{"config", config},
                           {"v", version},
                           {"variantName", kSegment},
                           {"variantContent", content.configs.at(config).dump()}});
  }

  const Json jsonProperties = {{"id", kSegment}, {"Android", true}};
  const Json jsonSegments = Json::array(
      {Json{{"segmentName", kSegment}, {"linkedConfigs", jsonLinks}, {"segmentProperties", jsonProperties.dump()}}});
  files["segments.gz"] = jsonSegments.dump();
  files["batched/" + kSegment + ".gz"] = jsonBatches.dump();
}

}  // namespace

std::map<std::string, std::string> Pack(Content& content, game::IAlphabetStorage& alphabets) {
  CompleteShorthand(content);
  HideLetters(content, alphabets);
  // The messages are made from the JSON, so positions and masks must be in it by now.
  const auto messages = MakeMessages(content);
  if (content.mistakes.empty()) Check(content, alphabets);
  // Mistakes recorded before Pack was called count too.
  if (!content.mistakes.empty()) return {};

  std::vector<Packed> packed;
  // A message that serializes to no bytes, such as that of an empty list, gets neither link nor
  // batch. The map is sorted by name, which keeps the order of the files' entries the same on each
  // run.
  for (const auto& [config, message] : messages)
    if (std::string bytes = message->SerializeAsString(); !bytes.empty())
      packed.push_back({config, bytes, Version(bytes)});
  std::map<std::string, std::string> files;
  AddMessages(files, packed);
  AddJson(files, packed, content);
  return files;
}

}  // namespace packer
