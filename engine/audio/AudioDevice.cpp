#include "engine/audio/AudioDevice.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "engine/data/Log.h"

namespace engine {
namespace {

constexpr int kFrequency = 44100;
constexpr int kLatency = 1024;  // in samples

bool Open() {
  return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
         Mix_OpenAudio(kFrequency, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, kLatency) == 0;
}

}  // namespace

AudioDevice& AudioDevice::Instance() {
  static AudioDevice device;
  return device;
}

AudioDevice::AudioDevice() {
  if (!Open()) {
    Log::Info("There is no sound: {}", SDL_GetError());
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);  // still decodes
    if (!Open()) return;
  }
  _isHeard = std::string_view(SDL_GetCurrentAudioDriver()) != "dummy";
  int frequency = 0, channels = 0;
  Uint16 format = 0;
  Mix_QuerySpec(&frequency, &format, &channels);
  _rate = frequency * channels * SDL_AUDIO_BITSIZE(format) / 8;
}

AudioDevice::~AudioDevice() {
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

int AudioDevice::TakeChannel() {
  if (_free.empty()) {
    Mix_AllocateChannels(_channels + 1);
    return _channels++;
  }
  const int channel = _free.back();
  _free.pop_back();
  return channel;
}

void AudioDevice::ReturnChannel(int channel) {
  Mix_HaltChannel(channel);
  _free.push_back(channel);
}

}  // namespace engine
