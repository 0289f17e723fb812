/*
 * Checks that each change of a player's setting is stored, acts on the audio, is announced to
 * subscribers and is reported to analytics, and that a support request opens a properly escaped
 * mail. The tests act through the resolved interfaces and read the effects from the profile, the
 * recorded calls and a device recorder.
 */
#include "engine/device/Device.h"
#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/SettingsData.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using Settings = GameModules;

TEST_F(Settings, AreStoredTakeEffectAndAreAnnouncedEveryTime) {
  IUserProfileSettings& settings = project.Resolve<IUserProfileSettings>();
  EXPECT_TRUE(settings.IsSoundsOn() && settings.IsMusicOn() && settings.IsVibrationOn());
  EXPECT_EQ(settings.LanguageCode(), "");

  std::string heard;
  const auto music = settings.MusicStateChanged.Subscribe([&](bool isOn) { heard += isOn ? "music " : "silence "; });
  const auto language = settings.LanguageCodeChanged.Subscribe([&](const std::string& code) { heard += code + " "; });
  IAudioManager& audio = project.Resolve<IAudioManager>();
  // Turned on past the settings, so that the later "off" must come from them. It leaves no "music"
  // in the text heard, as only the settings announce.
  audio.SetMusicOn(true);
  settings.SetLanguageCode("fr");
  settings.SetMusicState(false);
  // Repeated on purpose: an unchanged value is still announced and reported, hence "silence" twice
  // and two analytics calls.
  settings.SetMusicState(false);
  EXPECT_FALSE(audio.IsMusicOn());
  settings.SetSoundsState(true);
  settings.SetVibrationState(false);
  EXPECT_EQ(heard, "fr silence silence ");
  EXPECT_EQ(engine::Json::Write(project.Resolve<IUserProfile>().Get<SettingsData>()),
            R"({"isMusicOn":false,"isVibrationOn":false,"isSoundsOn":true,"language":"fr"})");
  const auto& calls = engine::StandIn::Calls();
  // Compares whole recorded lines, so a call with one more parameter or another value doesn't
  // count.
  const auto reported = [&](const char* call) { return std::ranges::count(calls, call); };
  EXPECT_EQ(reported(R"({"call":"ProductAnalytics.SetUserProperty","name":"is music on","value":false})"), 2);
  EXPECT_EQ(reported(R"({"call":"ProductAnalytics.SetUserProperty","name":"locale","value":"fr"})"), 1);
}

TEST_F(Settings, TheMailToSupportSaysWhoAsksOnWhat) {
  // The plus and the space both need escaping: "Pad+ 7" must arrive as "Pad%2B%207", because a
  // bare plus may be read as a space.
  engine::Device::Info().model = "Pad+ 7";
  // Must exist before the request is sent, or the opening of the mail isn't caught.
  engine::DeviceRecorder recorder;
  project.Resolve<ISupportRequestSender>().SendSupportRequest("settings");
  ASSERT_EQ(recorder.actions.size(), 1);
  const std::string& mail = recorder.actions[0];
  EXPECT_TRUE(mail.starts_with("open mailto:support@phrasewalk.example?subject=Support%20Player%20ID%20&body="));
  EXPECT_NE(mail.find("%20%0A%20Device%3A%20Pad%2B%207%20%0A%20OS%3A%20"), std::string::npos) << mail;
  // Looks at the last call only, so nothing else may be recorded after the event.
  EXPECT_EQ(engine::StandIn::Calls().back(),
            R"({"call":"ProductAnalytics.SendEvent","name":"support pressed","parameters":{"placement":"settings"}})");
}

}  // namespace
}  // namespace game
