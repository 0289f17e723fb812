#pragma once

#include <vector>

namespace engine {

// The loudspeaker, opened with the first sound. Where there is none, sounds are still loaded, and end by game time.
class AudioDevice {
 public:
  static AudioDevice& Instance();

  bool IsHeard() const { return _isHeard; }
  // Bytes of one second of sound.
  int Rate() const { return _rate; }

  // Each source plays on a channel of its own.
  int TakeChannel();
  void ReturnChannel(int channel);

 private:
  AudioDevice();
  ~AudioDevice();

  bool _isHeard = false;
  int _rate = 1;
  int _channels = 0;
  std::vector<int> _free;
};

}  // namespace engine
