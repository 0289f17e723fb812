/*
 * Turns a folder of assets into the files of the download host, and replaces the rows of
 * RemoteResourceCollection. CheckEvents looks assets up in these rows, so it needs them to be made
 * first. The map sorts the files by path, so the manifest's order doesn't depend on the directory
 * walk.
 */
#include "tools/packer/Downloads.h"

#include "engine/data/Files.h"
#include "engine/data/Sha256.h"

namespace packer {
namespace {

constexpr char kCollection[] = "RemoteResourceCollection";

}  // namespace

std::map<std::string, std::string> PackDownloads(Content& content, const std::filesystem::path& folder) {
  std::map<std::string, std::string> files;
  if (std::filesystem::exists(folder))
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
      if (entry.is_regular_file())
        files[entry.path().lexically_relative(folder)] = engine::Files::Read(entry.path()).value();

  Json list = Json::array(), rows = Json::array();
  for (const auto& [file, bytes] : files) {
    // Drops the first folder and the extension. A file right in the root has no '/': npos + 1 is
    // 0, its whole name stays, and its group is empty.
    const auto path = std::filesystem::path(file.substr(file.find('/') + 1)).replace_extension();
    const std::string address = path, group = path.parent_path(), name = path.filename();
    if (group.empty()) {
      content.Report(kCollection, "the downloadable file " + file + " is in no group");
      continue;
    }
    list.push_back({{"address", address},
                    {"label", group},
                    {"file", file},
                    {"size", bytes.size()},
                    {"hash", engine::Sha256(bytes)}});
    rows.push_back({{"id", address}, {"group", group}, {"name", name}, {"resourceId", address}});
  }
  content.configs[kCollection] = rows;
  files["manifest.json"] = Json{{"files", list}}.dump();
  return files;
}

}  // namespace packer
