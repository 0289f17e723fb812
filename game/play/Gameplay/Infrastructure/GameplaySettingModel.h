#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// The remote gameplay settings as the rules use them.
class GameplaySettingModel {
 public:
  GameplaySettingModel(const GameplaySettings& gameplaySettings, IUserProfileSettings& userProfileSettings)
      : _gameplaySettings(gameplaySettings), _userProfileSettings(userProfileSettings) {}

  // A level is lost at this many mistakes.
  int MaxErrorsPerLevel() const { return std::max(_gameplaySettings->ErrorsPerLevel(), 1); }
  int ErrorsReducedPerRevive() const { return _gameplaySettings->ErrorsDeletePerReward(); }
  int HintsForAdReward() const { return _gameplaySettings->HintsPerReward(); }
  int InitialHints() const { return _gameplaySettings->HintsFromInstal(); }
  // A hint opens all letters of its kind.
  bool IsRevealAllLettersMode() const { return _gameplaySettings->HintRevealMode() == 1; }
  bool IsArrowsAvailable() const;
  bool IsTutorialKeyboardStart() const { return _gameplaySettings->TutorialKeyboardStart() == 1; }

 private:
  const GameplaySettings& _gameplaySettings;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
