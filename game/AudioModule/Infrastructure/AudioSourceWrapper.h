#pragma once

#include <memory>
#include <string>

namespace game {

// A sound that was started, or nothing where none was. Its source may serve another sound once it has ended.
class AudioSourceWrapper {
 public:
  struct Source {
    virtual ~Source() = default;
    virtual std::string ClipName() const = 0;  // empty without a clip
    virtual bool IsPlaying() const = 0;
    virtual void Stop() = 0;
  };

  AudioSourceWrapper() = default;
  explicit AudioSourceWrapper(std::shared_ptr<Source> source) : _source(std::move(source)) {}

  explicit operator bool() const { return _source != nullptr; }
  std::string ClipName() const { return _source ? _source->ClipName() : ""; }
  bool IsPlaying() const { return _source && _source->IsPlaying(); }
  // Stops the source if it still plays this clip.
  void Stop(const std::string& clipName) const {
    if (_source && !clipName.empty() && _source->ClipName() == clipName) _source->Stop();
  }

 private:
  std::shared_ptr<Source> _source;
};

}  // namespace game
