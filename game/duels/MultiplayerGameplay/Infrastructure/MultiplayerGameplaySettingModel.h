#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// The settings as the rules of duels use them.
class MultiplayerGameplaySettingModel {
 public:
  MultiplayerGameplaySettingModel(const GameplaySettings& gameplaySettings, IUserProfileSettings& userProfileSettings,
                                  IMultiplayerLevelProgressManager& progress, IMultiplayerConfigLoader& configLoader)
      : _gameplaySettings(gameplaySettings),
        _userProfileSettings(userProfileSettings),
        _progress(progress),
        _configLoader(configLoader) {}

  // A hint opens all letters of its kind.
  bool IsRevealAllLettersMode() const { return _gameplaySettings->HintRevealMode() == 1; }
  bool IsArrowsAvailable() const {
    const std::string language = _userProfileSettings.LanguageCode();
    return _gameplaySettings->KeyboardArrowsEnable() == 1 && (language == "en" || language == "es");
  }
  int VictoryXpGainVictoryXpGain() const { return Duel().victoryXpGainVictoryXpGain; }
  int DefeatXpGain() const { return Duel().defeatXpGain; }
  int DrawXpAdjustment() const { return Duel().drawXpAdjustment; }
  int FocusLostThreshold() const { return Duel().focusLostThreshold; }  // seconds
  int StartingScore() const { return Duel().startingScore; }
  bool IsHintConsumesTurn() const { return Duel().hintConsumesTurn == 1; }
  // The player may have boosters drawn anew.
  bool IsRegenerateBoostersAvailable() const {
    return Duel().rerollAvailableAfterDuels != 0 &&
           _progress.AmountOfCompletedDuels() >= Duel().rerollAvailableAfterDuels;
  }

 private:
  const MultiplayerGameplaySettings& Duel() const { return _configLoader.LoadOrCreateGameplaySettings(); }

  const GameplaySettings& _gameplaySettings;
  IUserProfileSettings& _userProfileSettings;
  IMultiplayerLevelProgressManager& _progress;
  IMultiplayerConfigLoader& _configLoader;
};

}  // namespace game
