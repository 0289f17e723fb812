#include "engine/audio/AudioSource.h"

#include <SDL_mixer.h>

#include "engine/audio/AudioDevice.h"
#include "engine/audio/WaveStream.h"
#include "engine/core/Time.h"
#include "engine/templates/Template.h"

namespace engine {
namespace {

// Silence that a channel plays while a stream takes its place.
constexpr int kSilencesPerSecond = 10;
Mix_Chunk& Silence() {
  static std::vector<Uint8> samples(AudioDevice::Instance().Rate() / kSilencesPerSecond / 4 * 4);
  static Mix_Chunk chunk{0, samples.data(), static_cast<Uint32>(samples.size()), MIX_MAX_VOLUME};
  return chunk;
}

void ReadStream(int, void* samples, int length, void* stream) {
  static_cast<WaveStream*>(stream)->Read(samples, length);
}
void EndStream(int, void* stream) { delete static_cast<WaveStream*>(stream); }

}  // namespace

void AudioSource::SetClip(Asset<AudioClip> clip) {
  Stop();
  _clip = std::move(clip);
}

void AudioSource::SetVolume(float volume) {
  _volume = volume;
  ShowVolume();
}

void AudioSource::ShowVolume() const {
  const float loudness = std::clamp(_volume * (_group ? _group->Loudness() : 1), 0.0f, 1.0f);
  if (_channel >= 0) Mix_Volume(_channel, static_cast<int>(std::lround(loudness * MIX_MAX_VOLUME)));
}

void AudioSource::Play() {
  Stop();
  if (!_clip || _clip->IsEmpty()) return;
  _state = State::Playing;
  _startedAt = Time::Now();
  AudioDevice& device = AudioDevice::Instance();
  if (!device.IsHeard()) return;
  if (_channel < 0) _channel = device.TakeChannel();
  ShowVolume();
  if (_clip->_chunk)
    Mix_PlayChannel(_channel, _clip->_chunk.get(), _loop ? -1 : 0);
  else if (auto stream = WaveStream::Open(_clip->_file, _loop))
    PlayStream(std::move(stream));
}

void AudioSource::PlayStream(std::unique_ptr<WaveStream> stream) {
  const int silences = static_cast<int>(stream->Seconds() * kSilencesPerSecond);
  if (Mix_RegisterEffect(_channel, ReadStream, EndStream, stream.get()) == 0) return;
  stream.release();  // ends with what the channel plays
  Mix_PlayChannel(_channel, &Silence(), _loop ? -1 : silences);
}

void AudioSource::Stop() {
  _state = State::Stopped;
  if (_channel >= 0) Mix_HaltChannel(_channel);
}

void AudioSource::Pause() {
  if (!IsPlaying()) return;
  _state = State::Paused;
  _playedUntil = Time::Now() - _startedAt;
  if (_channel >= 0) Mix_Pause(_channel);
}

void AudioSource::Resume() {
  if (_state != State::Paused) return;
  _state = State::Playing;
  _startedAt = Time::Now() - _playedUntil;
  if (_channel >= 0) Mix_Resume(_channel);
}

bool AudioSource::IsPlaying() const {
  if (_state != State::Playing) return false;
  return _channel >= 0 ? Mix_Playing(_channel) : _loop || Time::Now() - _startedAt < _clip->Seconds();
}

void AudioSource::Bind(Fields& fields) {
  fields.Optional("clip", _clip).Optional("group", _group);
  fields("volume", _volume)("loop", _loop);
}

void AudioSource::OnCreate() {
  if (_group) _groupChanged = _group->Changed.Subscribe([this] { ShowVolume(); });
}

void AudioSource::OnDisable() { Stop(); }

void AudioSource::OnPause(bool paused) {
  if (_channel < 0 || _state != State::Playing) return;
  paused ? Mix_Pause(_channel) : Mix_Resume(_channel);
}

void AudioSource::OnDestroy() {
  if (_channel >= 0) AudioDevice::Instance().ReturnChannel(_channel);
  _channel = -1;
}

}  // namespace engine
