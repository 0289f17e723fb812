#pragma once

#include <memory>
#include <string>

namespace engine {

// A loaded piece of content: a picture, a sound, a settings record, or a template, seen as the component that its root
// carries. It stays loaded for as long as somebody holds it.
template <class T>
class Asset {
 public:
  Asset() = default;
  Asset(std::string key, std::shared_ptr<const T> content) : _key(std::move(key)), _content(std::move(content)) {}

  explicit operator bool() const { return _content != nullptr; }
  const T& operator*() const { return *_content; }
  const T* operator->() const { return _content.get(); }
  const std::string& Key() const { return _key; }
  const std::shared_ptr<const T>& Share() const { return _content; }
  bool operator==(const Asset& other) const { return _content == other._content; }

 private:
  std::string _key;
  std::shared_ptr<const T> _content;
};

}  // namespace engine
