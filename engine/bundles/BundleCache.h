#pragma once

#include <string>
#include <vector>

#include "engine/bundles/Handle.h"

namespace engine {

// A file of downloadable content.
struct BundleFile {
  std::string address;  // the key that Assets knows it by
  std::string label;    // the group that it belongs to
  std::string file;     // its path below the load path, laid out like the content folder
  int64_t size = 0;
  std::string hash;  // SHA-256 in lower-case hexadecimal digits

  template <class Fields>
  void Describe(Fields& fields) {
    fields("address", address)("label", label)("file", file)("size", size)("hash", hash);
  }
};

// Knows what the content host offers and keeps what was downloaded in a folder that Assets looks through. The list is
// the file "manifest.json" at the load path: {"files": [{"address", "label", "file", "size", "hash"}, …]}.
class BundleCache {
 public:
  static const std::string& LoadPath();
  static void SetLoadPath(std::string path);

  // Asks the content host what it offers; until then the first request does.
  static Task<> Refresh();
  // The files that a key means: those of an address, or else all with the label. An unknown key is an error.
  static Task<std::vector<BundleFile>> Find(std::string key);
  // The same with all that they need: the groups that they belong to.
  static Task<std::vector<BundleFile>> FindNeeded(std::string key);

  static bool IsCached(const BundleFile& file);
  // Downloads what the cache lacks.
  static Task<> Download(std::vector<BundleFile> files, std::shared_ptr<detail::Operation> progress);
  // Deletes the downloads of an address or label, also of one that is offered no more.
  static void Clear(const std::string& key);
  // Deletes all downloads and forgets the list.
  static void ClearAll();
};

}  // namespace engine
