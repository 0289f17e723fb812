/*
 * Sets up and clears the screen for tests of a single panel. Sounds and haptics are not played but
 * written to the bed's text, through a reference, so a test can read what would have been heard.
 */
#include "tests/Gameplay/PanelTestBed.h"

#include "engine/data/Json.h"

namespace game {
namespace {

struct Sounds final : IMultimediaController {
  explicit Sounds(std::string& played) : played(played) {}
  void PlayMusic(MusicContext, float, float) override {}
  void StopMusic(MusicContext, float) override {}
  void LowerVolume(float, float) override {}
  void RestoreVolume(float, float) override {}
  AudioSourceWrapper PlaySound(const std::string& name, float) override {
    // Keeps what follows the last "_" or "-": "ui_key-tap" becomes "tap". Without either, npos + 1
    // wraps to 0 and the whole name stays.
    played += name.substr(name.find_last_of("_-") + 1) + " ";
    return {};
  }
  AudioSourceWrapper PlayRemoteSound(const std::string&, const std::string&, float) override { return {}; }
  void PlayHapticFeedback(VibrationPattern pattern) override {
    played += "haptic" + std::to_string(static_cast<int>(pattern)) + " ";
  }
  std::string& played;
};

}  // namespace

PanelTestBed::PanelTestBed(float height) {
  engine::Player::Open({1080, height});
  container.Bind<IMultimediaController>().ToInstance(std::make_shared<Sounds>(played));
}

PanelTestBed::~PanelTestBed() {
  for (const auto& root : engine::Scenes::Roots()) root->Destroy();
}

}  // namespace game
