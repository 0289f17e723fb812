#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"

namespace game {

// As far as the player's settings allow.
class PopupFeedback final : public IPopupFeedback {
 public:
  explicit PopupFeedback(IMultimediaController& multimediaController) : _multimediaController(multimediaController) {}

  void Play(const std::string& sound, VibrationPattern vibration) override {
    if (!sound.empty()) _multimediaController.PlaySound(sound);
    if (vibration != VibrationPattern::None) _multimediaController.PlayHapticFeedback(vibration);
  }

 private:
  IMultimediaController& _multimediaController;
};

}  // namespace game
