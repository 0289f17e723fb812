#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "engine/scene/Scenes.h"
#include "game/base/AudioModule/Feature/AudioManager.h"
#include "game/base/AudioModule/Feature/AudioResourceLoader.h"
#include "tests/Wave.h"

namespace game {
namespace {

using engine::AudioSource;
using engine::SilentClip;

class AudioManagerTests : public testing::Test {
 protected:
  ~AudioManagerTests() override {
    if (resources) resources->Owner().Destroy();
    Loop::Shutdown();
  }

  // The source of the music, 1 or 2, or 0 for a sound's.
  AudioSource& Music(int number) {
    for (const auto& root : engine::Scenes::Roots())
      if (const auto found = root->Get<AudioResources>()) resources = found;
    return number == 1 ? *resources->musicAudioSource1 : *resources->musicAudioSource2;
  }

  engine::LogCapture lines;
  engine::Container container;
  AudioResourceLoader loader;
  AudioManager implementation{container, loader};
  IAudioManager& audio = implementation;
  Ref<AudioResources> resources;
};

TEST_F(AudioManagerTests, MusicAlternatesBetweenTwoSourcesAndFades) {
  audio.PlayMusic(SilentClip(60, "lobby"), 0.8f, 1);
  EXPECT_EQ(Music(2).Clip()->Name(), "lobby");
  Loop::RunFor(0.5);
  EXPECT_GT(Music(2).Volume(), 0);
  EXPECT_LT(Music(2).Volume(), 0.8f);
  Loop::RunFor(0.6);
  EXPECT_FLOAT_EQ(Music(2).Volume(), 0.8f);
  audio.PlayMusic(SilentClip(60, "level"), 0.5f, 1);
  Loop::RunFor(1.1);
  EXPECT_FALSE(Music(2).IsPlaying());
  EXPECT_TRUE(Music(1).IsPlaying());
  EXPECT_FLOAT_EQ(Music(1).Volume(), 0.5f);
}

TEST_F(AudioManagerTests, AQuickSecondTrackGoesOnPlaying) {
  audio.PlayMusic(SilentClip(60, "lobby"), 0.8f, 1);
  Loop::RunFor(2);
  audio.PlayMusic(SilentClip(60, "level"), 0.8f, 1);
  Loop::RunFor(0.4);
  audio.PlayMusic(SilentClip(60, "duel"), 0.8f, 1);
  audio.SetMusicVolume(0.3f, 0.5f);
  Loop::RunFor(2);
  EXPECT_EQ(Music(2).Clip()->Name(), "duel");
  EXPECT_TRUE(Music(2).IsPlaying());
  EXPECT_FLOAT_EQ(Music(2).Volume(), 0.3f);
  EXPECT_FALSE(Music(1).IsPlaying());
}

TEST_F(AudioManagerTests, PausedMusicCanGoOn) {
  EXPECT_FALSE(audio.TryContinueMusic(1, 1));
  audio.PlayMusic(SilentClip(60), 1, 0.1f);
  Loop::RunFor(0.5);
  audio.PauseMusic(0.1f);
  Loop::RunFor(0.5);
  EXPECT_FALSE(Music(2).IsPlaying());
  EXPECT_TRUE(audio.TryContinueMusic(0.6f, 0.1f));
  Loop::RunFor(0.5);
  EXPECT_TRUE(Music(2).IsPlaying());
  EXPECT_FLOAT_EQ(Music(2).Volume(), 0.6f);
}

TEST_F(AudioManagerTests, SoundsShareTheirSourcesUpToTheirLimit) {
  audio.SetSoundSfxOn(true);
  const auto clip = SilentClip(1);
  const AudioSourceWrapper first = audio.PlaySound(clip, {0.5f, 2});
  const AudioSourceWrapper second = audio.PlaySound(clip, {0.5f, 2});
  EXPECT_FALSE(audio.PlaySound(clip, {0.5f, 2}));
  EXPECT_TRUE(audio.PlaySound(clip));
  first.Stop("other");
  EXPECT_TRUE(first.IsPlaying());
  first.Stop("clip");
  EXPECT_FALSE(first.IsPlaying());
  audio.PlaySound(SilentClip(1, "next"));
  EXPECT_EQ(first.Clip()->Name(), "next");
  EXPECT_EQ(second.Clip()->Name(), "clip");
}

TEST_F(AudioManagerTests, AMissingClipIsReportedAndPlaysNothing) {
  EXPECT_FALSE(audio.PlaySound(""));
  EXPECT_TRUE(lines.Lines().empty());
  EXPECT_FALSE(audio.PlaySound("Audio/none"));
  EXPECT_TRUE(lines.Has("error: AudioClip not found at path: Audio/none"));
}

TEST_F(AudioManagerTests, PitchFollowsTheProgressInSteps) {
  audio.SetMusicPitch(0.5f, false);
  Music(1);
  EXPECT_FLOAT_EQ(resources->musicMixerGroup->Get("pitch"), 1.4f);
  EXPECT_FLOAT_EQ(resources->musicMixerGroup->Get("tone"), 1 / 1.4f);
  EXPECT_FLOAT_EQ(resources->musicMixerGroup->Get("volume"), -30);
}

}  // namespace
}  // namespace game
