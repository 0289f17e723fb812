#include "tools/packer/Downloads.h"

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <sodium.h>

#include "engine/data/Files.h"

namespace packer {
namespace {

constexpr char kCollection[] = "RemoteResourceCollection";

std::string HashOf(const std::string& bytes) {
  unsigned char hash[crypto_hash_sha256_BYTES];
  crypto_hash_sha256(hash, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
  return fmt::format("{:02x}", fmt::join(hash, ""));
}

}  // namespace

std::map<std::string, std::string> PackDownloads(Content& content, const std::filesystem::path& folder) {
  std::map<std::string, std::string> files;
  if (std::filesystem::exists(folder))
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
      if (entry.is_regular_file())
        files[entry.path().lexically_relative(folder)] = engine::Files::Read(entry.path()).value();

  Json list = Json::array(), rows = Json::array();
  for (const auto& [file, bytes] : files) {
    const auto path = std::filesystem::path(file.substr(file.find('/') + 1)).replace_extension();
    const std::string address = path, group = path.parent_path(), name = path.filename();
    if (group.empty()) {
      content.Report(kCollection, "the downloadable file " + file + " is in no group");
      continue;
    }
    list.push_back(
        {{"address", address}, {"label", group}, {"file", file}, {"size", bytes.size()}, {"hash", HashOf(bytes)}});
    rows.push_back({{"id", address}, {"group", group}, {"name", name}, {"resourceId", address}});
  }
  content.configs[kCollection] = rows;
  files["manifest.json"] = Json{{"files", list}}.dump();
  return files;
}

}  // namespace packer
