#pragma once

#include <memory>
#include <string>
#include <string_view>

struct Mix_Chunk;

namespace engine {

// A sound or a piece of music, ready to be played. Long ones are read from their file meanwhile.
class AudioClip {
 public:
  // Never fails: a missing or broken sound is logged once and plays nothing.
  static std::shared_ptr<const AudioClip> Load(const std::string& key);
  static std::shared_ptr<const AudioClip> FromBytes(std::string name, std::string_view bytes);

  // That of its file, without folder and extension.
  const std::string& Name() const { return _name; }
  float Seconds() const { return _seconds; }
  bool IsEmpty() const { return !_chunk && _file.empty(); }

 private:
  friend class AudioSource;

  std::string _name;
  float _seconds = 0;
  std::shared_ptr<Mix_Chunk> _chunk;
  std::string _file;
};

}  // namespace engine
