#pragma once

#include <fstream>
#include <memory>
#include <string>

struct _SDL_AudioStream;

namespace engine {

// Reads a WAV file a little at a time while it plays, so that music doesn't lie in memory. After its making it belongs
// to the thread of the loudspeaker.
class WaveStream {
 public:
  // Nothing where the file is no plain WAV file.
  static std::unique_ptr<WaveStream> Open(const std::string& path, bool loop);

  float Seconds() const { return _seconds; }
  // The next samples as the device wants them: from the start again after the end, or silence from there on.
  void Read(void* samples, int length);

 private:
  bool ReadHeader();
  // False where there is no more.
  bool Feed();

  std::ifstream _file;
  const bool _loop;
  std::streamoff _start = 0;  // of the samples
  int _length = 0;            // in bytes
  int _position = 0;
  float _seconds = 0;
  std::shared_ptr<_SDL_AudioStream> _converter;

  WaveStream(const std::string& path, bool loop) : _file(path, std::ios::binary), _loop(loop) {}
};

}  // namespace engine
