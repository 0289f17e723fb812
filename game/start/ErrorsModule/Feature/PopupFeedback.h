#pragma once

#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"

namespace game {

// What players hear and feel of these popups. They may come before the player's settings are there, so this asks the
// devices themselves, which know whether they are on.
class PopupFeedback {
 public:
  PopupFeedback(IAudioManager& audioManager, IHapticFeedback& hapticFeedback)
      : _audioManager(audioManager), _hapticFeedback(hapticFeedback) {}

  void Opened() { Play(AudioSoundParams::PopupOpen, VibrationPattern::LightImpact); }
  void Tapped() { Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection); }

 private:
  void Play(const char* sound, VibrationPattern vibration) {
    _audioManager.PlaySound(sound);
    _hapticFeedback.PlayPreset(vibration);
  }

  IAudioManager& _audioManager;
  IHapticFeedback& _hapticFeedback;
};

}  // namespace game
