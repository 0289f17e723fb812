#include "engine/data/Log.h"
#include "engine/platform/HapticsStandIn.h"
#include "game/base/Haptics/Feature/HapticFeedback.h"
#include "game/player/UserSettingsModule/Feature/MultimediaController.h"
#include "tests/player/UserProfile/MemorySettings.h"

namespace game {
namespace {

std::string Number(float number) { return std::to_string(static_cast<int>(number * 100)); }

// Writes down what it is asked for.
struct Speaker final : IAudioManager, IRemoteAudioManager, IHapticFeedback {
  AudioSourceWrapper PlaySound(const std::string& name, SoundOptions) override { return Say("sound " + name); }
  AudioSourceWrapper PlaySound(const Clip&, SoundOptions) override { return {}; }
  void PlayMusic(const std::string& name, float volume, float) override { Say(name + " " + Number(volume)); }
  void PlayMusic(const Clip&, float, float) override {}
  void PauseMusic(float) override {}
  void StopMusic(float) override { Say("stop"); }
  bool TryContinueMusic(float, float) override { return false; }
  void SetMusicVolume(float volume, float) override { Say("volume " + Number(volume)); }
  void SetMusicPitch(float, bool) override {}
  bool IsMusicOn() const override { return true; }
  void SetMusicOn(bool) override {}
  bool IsSoundSfxOn() const override { return true; }
  void SetSoundSfxOn(bool) override {}

  AudioSourceWrapper PlaySound(const std::string& group, const std::string& name, float) override {
    return Say("sound " + group + ":" + name);
  }
  void PlayMusic(const std::string& group, const std::string& name, float volume, float) override {
    Say(group + ":" + name + " " + Number(volume));
  }

  void SetEnabled(bool) override {}
  void PlayPreset(VibrationPattern pattern) override { Say("haptic " + std::to_string(static_cast<int>(pattern))); }
  void PlayEmphasis(float, float) override {}
  void PlayTransient(float, float, float) override {}

  AudioSourceWrapper Say(const std::string& line) {
    log += line + "\n";
    return {};
  }
  std::string log;
};

struct Event final : IMusicContextRemoteGroupProvider {
  game::MusicContext MusicContext() const override { return game::MusicContext::StoryEventLevel; }
  std::string GetGroupName() const override { return group; }
  std::string group;
};

class Multimedia : public testing::Test {
 protected:
  std::string Log() { return std::exchange(speaker.log, ""); }
  Speaker speaker;
  MemorySettings settings;
  Event event;
  MultimediaController implementation{speaker, speaker, settings, speaker, {&event}};
  IMultimediaController& controller = implementation;
};

TEST_F(Multimedia, MusicFollowsTheContext) {
  controller.PlayMusic(MusicContext::Lobby);
  controller.PlayMusic(MusicContext::Lobby, 0.1f);
  controller.PlayMusic(MusicContext::None);
  controller.StopMusic(MusicContext::HardLevel);
  EXPECT_EQ(Log(), "Audio/qtv-general_music-lobby 75\n");
  controller.StopMusic(MusicContext::Lobby);
  controller.PlayMusic(MusicContext::Lobby);
  EXPECT_EQ(Log(), "stop\nAudio/qtv-general_music-lobby 75\n");
}

TEST_F(Multimedia, AnEventsMusicNeedsAnActiveEvent) {
  controller.PlayMusic(MusicContext::Lobby);
  Log();
  controller.PlayMusic(MusicContext::StoryEventLevel);
  controller.StopMusic(MusicContext::Lobby);
  EXPECT_EQ(Log(), "stop\n");
  event.group = "SpringEvent";
  controller.PlayMusic(MusicContext::StoryEventLevel);
  EXPECT_EQ(Log(), "SpringEvent:GameplayMusic 75\n");
}

TEST_F(Multimedia, ThePlayersSwitchesSilenceEverything) {
  settings.isOn = false;
  controller.PlayMusic(MusicContext::HardLevel);
  controller.LowerVolume();
  controller.PlaySound("tap");
  controller.PlayRemoteSound("group", "tap");
  controller.PlayHapticFeedback(VibrationPattern::Success);
  EXPECT_EQ(Log(), "Audio/qtv-gameplay_music-hard 0\nvolume 0\n");
  settings.isOn = true;
  controller.RestoreVolume();
  controller.PlaySound("tap");
  controller.PlayHapticFeedback(VibrationPattern::Success);
  EXPECT_EQ(Log(), "volume 75\nsound tap\nhaptic 1\n");
}

TEST(Haptics, KnowNinePresets) {
  engine::StandIn::Reset();
  engine::LogCapture lines;
  engine::HapticsStandIn device;
  HapticFeedback haptics(device);
  haptics.PlayPreset(VibrationPattern::None);
  haptics.PlayPreset(VibrationPattern::SoftImpact);
  EXPECT_EQ(engine::StandIn::Calls().size(), 1u);
  EXPECT_TRUE(lines.Lines().empty());
  haptics.PlayPreset(static_cast<VibrationPattern>(9));
  EXPECT_EQ(engine::StandIn::Calls().size(), 1u);
  EXPECT_TRUE(lines.Has("error: Vibration pattern not found"));
}

}  // namespace
}  // namespace game
