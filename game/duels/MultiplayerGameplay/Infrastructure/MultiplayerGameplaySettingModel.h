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
        _duel(configLoader.LoadOrCreateGameplaySettings()) {}

  // A hint opens all letters of its kind.
  bool IsRevealAllLettersMode() const { return _gameplaySettings->HintRevealMode() == 1; }
  bool IsArrowsAvailable() const {
    const std::string language = _userProfileSettings.LanguageCode();
    return _gameplaySettings->KeyboardArrowsEnable() == 1 && (language == "en" || language == "es");
  }
  int VictoryXpGainVictoryXpGain() const { return _duel.victoryXpGainVictoryXpGain; }
  int DefeatXpGain() const { return _duel.defeatXpGain; }
  int DrawXpAdjustment() const { return _duel.drawXpAdjustment; }
  int FocusLostThreshold() const { return _duel.focusLostThreshold; }  // seconds
  int StartingScore() const { return _duel.startingScore; }
  bool IsHintConsumesTurn() const { return _duel.hintConsumesTurn == 1; }
  // The player may have boosters drawn anew.
  bool IsRegenerateBoostersAvailable() const {
    return _duel.rerollAvailableAfterDuels != 0 &&
           _progress.AmountOfCompletedDuels() >= _duel.rerollAvailableAfterDuels;
  }

 private:
  const GameplaySettings& _gameplaySettings;
  IUserProfileSettings& _userProfileSettings;
  IMultiplayerLevelProgressManager& _progress;
  const MultiplayerGameplaySettings& _duel;
};

}  // namespace game
