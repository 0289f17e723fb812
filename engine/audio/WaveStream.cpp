#include "engine/audio/WaveStream.h"

#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <cstring>

#include "engine/audio/AudioDevice.h"

namespace engine {
namespace {

constexpr uint16_t kPlain = 1;  // neither compressed nor in floating point

// As the file has it.
struct Format {
  uint16_t kind, channels;
  uint32_t rate, bytesPerSecond;
  uint16_t bytesPerSample, bits;
};
static_assert(sizeof(Format) == 16);

template <class T>
bool ReadInto(std::istream& file, T& value) {
  return static_cast<bool>(file.read(reinterpret_cast<char*>(&value), sizeof value));
}

}  // namespace

std::unique_ptr<WaveStream> WaveStream::Open(const std::string& path, bool loop) {
  std::unique_ptr<WaveStream> stream(new WaveStream(path, loop));
  return stream->ReadHeader() ? std::move(stream) : nullptr;
}

bool WaveStream::ReadHeader() {
  std::array<char, 12> start{};
  if (!ReadInto(_file, start) || std::memcmp(&start[0], "RIFF", 4) != 0 || std::memcmp(&start[8], "WAVE", 4) != 0)
    return false;
  Format format{};
  for (;;) {
    std::array<char, 4> name{};
    uint32_t length = 0;
    if (!ReadInto(_file, name) || !ReadInto(_file, length)) return false;
    if (std::memcmp(name.data(), "data", 4) == 0) {
      _start = _file.tellg();
      _length = static_cast<int>(length);
      break;
    }
    const std::streamoff next = _file.tellg() + std::streamoff(length + length % 2);
    if (std::memcmp(name.data(), "fmt ", 4) == 0 && !ReadInto(_file, format)) return false;
    _file.seekg(next);
  }
  if (format.kind != kPlain || (format.bits != 8 && format.bits != 16) || format.bytesPerSecond == 0) return false;
  _seconds = static_cast<float>(_length) / static_cast<float>(format.bytesPerSecond);
  AudioDevice::Instance();  // opens it
  int rate = 0, channels = 0;
  Uint16 wanted = 0;
  Mix_QuerySpec(&rate, &wanted, &channels);
  _converter = {SDL_NewAudioStream(format.bits == 8 ? AUDIO_U8 : AUDIO_S16LSB, static_cast<Uint8>(format.channels),
                                   static_cast<int>(format.rate), wanted, static_cast<Uint8>(channels), rate),
                SDL_FreeAudioStream};
  return _converter && _length > 0;
}

void WaveStream::Read(void* samples, int length) {
  while (SDL_AudioStreamAvailable(_converter.get()) < length && Feed()) {
  }
  const int read = std::max(0, SDL_AudioStreamGet(_converter.get(), samples, length));
  std::memset(static_cast<char*>(samples) + read, 0, length - read);
}

bool WaveStream::Feed() {
  if (_position == _length) {
    if (!_loop) return false;
    _position = 0;
  }
  std::array<char, 8192> block;
  _file.clear();
  _file.seekg(_start + _position);
  _file.read(block.data(), std::min<int>(block.size(), _length - _position));
  const int count = static_cast<int>(_file.gcount());
  _position += count;
  if (count == 0) return false;  // the file has become shorter
  if (SDL_AudioStreamPut(_converter.get(), block.data(), count) != 0) return false;
  if (_position == _length && !_loop) SDL_AudioStreamFlush(_converter.get());
  return true;
}

}  // namespace engine
