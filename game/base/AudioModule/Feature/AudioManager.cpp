/*
 * Plays music and sounds through sources that hang on one object, made by Resources() at first
 * use. Methods that touch a source call Resources() before, since until then the music sources are
 * unset and there is no sound source. Music changes by fading out the current source and fading in
 * the other; FadeTo and FadeOut keep a source to one fade at a time. Sounds share a pool that
 * grows and never shrinks.
 */
#include "game/base/AudioModule/Feature/AudioManager.h"

#include "engine/templates/Template.h"

namespace game {

using engine::AudioSource;

AudioResources& AudioManager::Resources() {
  if (_audioResources) return *_audioResources;
  // Must be set before AddSoundSource, which adds its source to this object's owner.
  _audioResources = engine::Instantiate(_container, engine::Assets::Load<AudioResources>("AudioResources"));
  _audioResources->Owner().Keep();
  _music[0].source = _audioResources->musicAudioSource1;
  _music[1].source = _audioResources->musicAudioSource2;
  AddSoundSource();
  return *_audioResources;
}

AudioSource& AudioManager::AddSoundSource() {
  const Ref<AudioSource> source = _audioResources->Owner().Add<AudioSource>();
  source->SetVolume(_isSoundOn ? 1 : 0);
  _audioSources.push_back(source);
  return *source;
}

AudioSourceWrapper AudioManager::PlaySound(const std::string& clipName, SoundOptions options) {
  // Leaves before the loader is asked, so an empty name doesn't log a missing clip.
  if (clipName.empty()) return {};
  return PlaySound(_audioResourceLoader.LoadAudioClip(clipName), options);
}

AudioSourceWrapper AudioManager::PlaySound(const Clip& clip, SoundOptions options) {
  if (!clip) return {};
  Resources();
  // With a limit of 2, a third start gives an empty wrapper while two sources still play the clip.
  // A limit of 0 or less means no limit.
  if (options.simultaneousPlayingLimit > 0) {
    const auto isPlayingClip = [&](const auto& source) { return source->IsPlaying() && source->Clip() == clip; };
    const auto playing = std::count_if(_audioSources.begin(), _audioSources.end(), isPlayingClip);
    if (playing >= options.simultaneousPlayingLimit) return {};
  }
  const auto free =
      std::find_if(_audioSources.begin(), _audioSources.end(), [](const auto& source) { return !source->IsPlaying(); });
  // Adding a source may move the vector's storage, so the iterator isn't used after this line.
  AudioSource& source = free == _audioSources.end() ? AddSoundSource() : **free;
  // With sounds off the clip still plays, silently: it takes up a source and counts towards the
  // limit.
  source.SetVolume(_isSoundOn ? options.volume : 0);
  source.SetClip(clip);
  source.Play();
  return AudioSourceWrapper(source);
}

void AudioManager::PlayMusic(const std::string& clipName, float volume, float crossfadeDuration) {
  PlayMusic(_audioResourceLoader.LoadAudioClip(clipName), volume, crossfadeDuration);
}

void AudioManager::PlayMusic(const Clip& clip, float volume, float crossfadeDuration) {
  if (!clip) return;
  Resources();
  // The old source must begin its fade before the index flips, because CurrentMusic() means the
  // other one afterwards.
  FadeOut(CurrentMusic(), crossfadeDuration, &AudioSource::Stop);
  // Goes 0, 1, 0 and so on.
  _currentMusic = 1 - _currentMusic;
  // Also ends a fade-out that this source may still be in from the change before, whose Stop would
  // otherwise cut off the new clip.
  FadeTo(CurrentMusic(), volume, crossfadeDuration, true);
  CurrentMusic().source->SetClip(clip);
  CurrentMusic().source->Play();
}

void AudioManager::PauseMusic(float crossfadeDuration) {
  Resources();
  FadeOut(CurrentMusic(), crossfadeDuration, &AudioSource::Pause);
}

void AudioManager::StopMusic(float crossfadeDuration) {
  Resources();
  FadeOut(CurrentMusic(), crossfadeDuration, &AudioSource::Stop);
}

bool AudioManager::TryContinueMusic(float volume, float crossfadeDuration) {
  Resources();
  // Without a clip there is nothing to resume; false lets the caller start some music instead.
  if (!CurrentMusic().source->Clip()) return false;
  // Replaces a fade-out that is still running, so that its Pause or Stop doesn't follow the
  // Resume.
  FadeTo(CurrentMusic(), volume, crossfadeDuration, true);
  CurrentMusic().source->Resume();
  return true;
}

// What is fading out goes on doing so: it must still come to its end.
void AudioManager::SetMusicVolume(float volume, float crossfadeDuration) {
  Resources();
  // isEnding stays set after a fade-out is over, so the fade is asked too. It can be read here
  // without a check: FadeOut makes the fade before it sets isEnding.
  for (MusicSource& music : _music)
    if (!music.isEnding || !music.fade->IsActive()) FadeTo(music, volume, crossfadeDuration);
}

void AudioManager::SetMusicPitch(float progress, bool isGameActive) {
  // The pitch rises in steps, as trunc drops the fraction: progress 0.5 gives 1.5, cut to 1, so
  // 1.4; progress 1 gives 2.2. Below a third it stays at 1.
  const float pitch = 1 + 0.4f * std::trunc(progress * 3);
  engine::MixerGroup& group = *Resources().musicMixerGroup;
  group.Set("pitch", pitch);
  // The inverse of the pitch, about 0.71 for 1.4.
  group.Set("tone", 1 / pitch);
  group.Set("volume", isGameActive ? 0 : -30);
}

void AudioManager::SetMusicOn(bool isOn) {
  Resources();
  _isMusicOn = isOn;
  if (isOn)
    CurrentMusic().source->Resume();
  else
    CurrentMusic().source->Pause();
}

void AudioManager::SetSoundSfxOn(bool isOn) {
  Resources();
  _isSoundOn = isOn;
  // Changes the volume alone: sounds that are playing when this is turned off run on unheard.
  for (const auto& source : _audioSources) source->SetVolume(isOn ? 1 : 0);
}

void AudioManager::FadeTo(MusicSource& music, float volume, float seconds, bool fromSilence) {
  // Two fades at once would both set the volume of the same source.
  if (music.fade) music.fade->Kill();
  music.isEnding = false;
  const Ref<AudioSource> source = music.source;
  if (fromSilence) source->SetVolume(0);
  // The functions hold their own Ref to the source, and the first one tells whether it still
  // exists, so the fade doesn't rely on the MusicSource.
  const engine::Property<float> loudness{[source] { return static_cast<bool>(source); },
                                         [source] { return source->Volume(); },
                                         [source](float value) { source->SetVolume(value); }};
  music.fade = engine::Tween::To(loudness, volume, seconds);
}

void AudioManager::FadeOut(MusicSource& music, float seconds, After after) {
  FadeTo(music, 0, seconds);
  // Must follow FadeTo, which clears the flag.
  music.isEnding = true;
  // Runs Stop or Pause only when silence is reached, so the music isn't cut off while it can be
  // heard.
  music.fade->OnComplete([source = music.source, after] { (*source.*after)(); });
}

}  // namespace game
