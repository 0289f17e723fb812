#pragma once

#include <filesystem>
#include <functional>
#include <initializer_list>
#include <string_view>
#include <typeindex>

#include "engine/core/Waits.h"
#include "engine/draw/Sprite.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Asset.h"

namespace engine {

// Thrown when content is missing or broken; the text names the file, the line and the reason.
class ContentException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Reads one kind of asset. Specialise it beside the class of a further kind.
template <class T>
struct AssetReader {
  // Throws ContentException.
  static std::shared_ptr<const T> Read(const std::string& key) { return T::Load(key); }
};

// A missing picture shows nothing.
template <>
struct AssetReader<Sprite> {
  static std::shared_ptr<const Sprite> Read(const std::string& key);
};

// Finds content by its key, which is its path without the extension, and keeps it loaded.
class Assets {
 public:
  // Throws ContentException where the content is missing, broken or of another kind.
  template <class T>
  static Asset<T> Load(const std::string& key) {
    std::shared_ptr<const void>& kept = Kept(typeid(T), key);
    if (!kept) {
      std::shared_ptr<const T> content = AssetReader<T>::Read(key);
      Kept(typeid(T), key) = content;  // reading may have loaded more
      return {key, std::move(content)};
    }
    return {key, std::static_pointer_cast<const T>(kept)};
  }
  // The same; it ends in a later frame.
  template <class T>
  static Task<Asset<T>> LoadAsync(std::string key, CancellationToken token = {}) {
    co_await NextFrame(token);
    co_return Load<T>(key);
  }
  // Forgets the content; those who hold it keep it.
  template <class T>
  static void Unload(const Asset<T>& asset) {
    Forget(typeid(T), asset.Key());
  }
  // Forgets all that nobody holds.
  static void UnloadUnused();

  // The file of a key in one of the content folders: `folder`/`key` with one of the extensions. Empty when there is
  // none, and when the key leads out of its folder.
  static std::filesystem::path Find(std::string_view folder, std::string_view key,
                                    std::initializer_list<std::string_view> extensions);
  // Looks for content in this folder first.
  static void AddFolder(std::filesystem::path folder);
  static void RemoveFolder(const std::filesystem::path& folder);

 private:
  static std::shared_ptr<const void>& Kept(std::type_index type, const std::string& key);
  static void Forget(std::type_index type, const std::string& key);
};

}  // namespace engine
