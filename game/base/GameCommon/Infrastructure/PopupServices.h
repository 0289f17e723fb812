#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/NavigationModule/Infrastructure/IPopupsViewsSpawner.h"

namespace game {

// What players hear and feel of popups.
class IPopupFeedback {
 public:
  virtual ~IPopupFeedback() = default;
  // An empty sound is silence.
  virtual void Play(const std::string& sound, VibrationPattern vibration) = 0;
};

// What every popup needs of the game, so that its presenter names only what is its own.
struct PopupServices {
  IPopupsViewsSpawner& spawner;
  IL12& l12;
  IPopupFeedback& feedback;
  IGlobalStateManager& states;
};

}  // namespace game
