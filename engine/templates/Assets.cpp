#include "engine/templates/Assets.h"

#include <algorithm>

#include "Folders.h"

namespace engine {

namespace {

std::map<std::pair<std::type_index, std::string>, std::shared_ptr<const void>> kept;

std::vector<std::filesystem::path>& Folders() {
  static std::vector<std::filesystem::path> folders{kContentFolder, kGeneratedContentFolder};
  return folders;
}

bool StaysInside(const std::filesystem::path& path) {
  return path.is_relative() && std::none_of(path.begin(), path.end(), [](const auto& part) { return part == ".."; });
}

}  // namespace

std::shared_ptr<const void>& Assets::Kept(std::type_index type, const std::string& key) { return kept[{type, key}]; }

void Assets::Forget(std::type_index type, const std::string& key) { kept.erase({type, key}); }

void Assets::UnloadUnused() {
  // A template is kept once as such and once for each component that was asked for; and what it alone holds becomes
  // free with it.
  for (size_t before = 0; before != kept.size();) {
    before = kept.size();
    std::map<std::weak_ptr<const void>, long, std::owner_less<>> holders;
    for (const auto& [key, content] : kept) ++holders[content];
    std::erase_if(kept, [&](const auto& entry) {
      const long count = holders[entry.second];
      return entry.second.use_count() <= count;
    });
  }
}

std::filesystem::path Assets::Find(std::string_view folder, std::string_view key,
                                   std::initializer_list<std::string_view> extensions) {
  if (!StaysInside(key)) return {};
  for (const std::filesystem::path& root : Folders())
    for (const std::string_view extension : extensions) {
      std::filesystem::path file = root / folder / key;
      file += extension;
      if (std::filesystem::is_regular_file(file)) return file;
    }
  return {};
}

void Assets::AddFolder(std::filesystem::path folder) { Folders().insert(Folders().begin(), std::move(folder)); }
void Assets::RemoveFolder(const std::filesystem::path& folder) { std::erase(Folders(), folder); }

std::shared_ptr<const Sprite> AssetReader<Sprite>::Read(const std::string& key) {
  const std::filesystem::path file = Assets::Find("pictures", key, {".svg", ".png", ".jpg"});
  return Sprite::Load(file.empty() ? std::filesystem::path("pictures") / key : file);
}

}  // namespace engine
