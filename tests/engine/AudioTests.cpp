/*
 * Drives one AudioSource by stepping game time by hand and checks when it stops, how it pauses,
 * loops and scales its loudness. The fixture adds the source to a new scene object, and its
 * destructor destroys that object before it shuts down the loop. Streamed music is tested apart
 * from the source, by reading samples straight from a WaveStream.
 */
#include <gmock/gmock.h>

#include "engine/audio/AudioDevice.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/WaveStream.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/scene/SceneObject.h"
#include "tests/Wave.h"

namespace engine {
namespace {

Asset<AudioClip> Clip(double seconds) { return SilentClip(seconds); }

class AudioTests : public testing::Test {
 protected:
  ~AudioTests() override {
    source->Owner().Destroy();
    Loop::Shutdown();
  }
  const Ref<AudioSource> source = SceneObject::Create("Sounds")->Add<AudioSource>();
};

TEST_F(AudioTests, WithoutADeviceAClipEndsByGameTime) {
  source->SetClip(Clip(0.5));
  EXPECT_FALSE(source->IsPlaying());
  source->Play();
  Loop::Step(0.4);
  EXPECT_TRUE(source->IsPlaying());
  // Restarting resets the clock: the next 0.4 s stay below the clip's 0.5, whereas 0.4 + 0.4
  // without a restart would have ended it.
  source->Play();  // from the start
  Loop::Step(0.4);
  EXPECT_TRUE(source->IsPlaying());
  Loop::Step(0.2);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTests, GoesOnWhereItWasPaused) {
  source->SetClip(Clip(0.5));
  source->Play();
  Loop::Step(0.3);
  source->Pause();
  Loop::Step(1);
  EXPECT_FALSE(source->IsPlaying());
  source->Resume();
  // The second spent paused does not count: 0.3 + 0.1 = 0.4 is still inside the clip, and 0.2 more
  // passes its end.
  Loop::Step(0.1);
  EXPECT_TRUE(source->IsPlaying());
  Loop::Step(0.2);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTests, ALoopPlaysUntilItIsStopped) {
  source->SetClip(Clip(0.5));
  source->SetLoop(true);
  source->Play();
  Loop::Step(10);
  EXPECT_TRUE(source->IsPlaying());
  source->Stop();
  EXPECT_FALSE(source->IsPlaying());
  source->Resume();
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTests, MusicIsReadWhileItPlays) {
  const std::string path = testing::TempDir() + "music" + std::to_string(getpid()) + ".wav";
  std::string wave = Wave(0.5);
  // The first 44 bytes are the header and stay. As an unsigned 8-bit sample 0xC0 is 192, 64 above
  // the middle, and 64 * 256 gives the 16384 expected below.
  std::fill(wave.begin() + 44, wave.end(), '\xC0');  // half as loud as can be
  Files::Write(path, wave);
  const size_t second = AudioDevice::Instance().Rate() / sizeof(int16_t);
  for (const bool loop : {true, false}) {
    const auto stream = WaveStream::Open(path, loop);
    ASSERT_TRUE(stream);
    EXPECT_FLOAT_EQ(stream->Seconds(), 0.5f);
    std::vector<int16_t> samples(second);
    stream->Read(samples.data(), static_cast<int>(second * sizeof(int16_t)));
    EXPECT_NEAR(samples[second / 4], 16384, 200);
    // This sample lies at 0.75 s, past the 0.5 s of music: a loop has begun again, a single run
    // has turned to silence.
    EXPECT_NEAR(samples[second * 3 / 4], loop ? 16384 : 0, 200);
  }
  Files::Delete(path);
  EXPECT_FALSE(WaveStream::Open(path, true));
}

TEST_F(AudioTests, MissingAndBrokenSoundsAreLoggedAndPlayNothing) {
  const LogCapture log;
  for (const auto& clip : {AudioClip::Load("Audio/nothing"), AudioClip::FromBytes("noise", "RIFF, but no sound")}) {
    source->SetClip({"", clip});
    source->Play();
    EXPECT_FALSE(source->IsPlaying());
  }
  EXPECT_TRUE(log.Has("Audio/nothing"));
  EXPECT_TRUE(log.Has("noise"));
}

TEST_F(AudioTests, AGroupIsAsLoudAsItsDecibels) {
  const Ref<MixerGroup> group = source->Owner().Add<MixerGroup>();
  EXPECT_FLOAT_EQ(group->Loudness(), 1);
  group->Set("volume", -20);
  group->Set("pitch", 1.4f);
  // 10 to the power of -20/20 is 0.1; the pitch has no part in it.
  EXPECT_FLOAT_EQ(group->Loudness(), 0.1f);
  EXPECT_FLOAT_EQ(group->Get("pitch"), 1.4f);
}

}  // namespace
}  // namespace engine
