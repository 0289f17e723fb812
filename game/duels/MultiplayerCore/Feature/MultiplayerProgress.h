#pragma once

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerProgressModel.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class MultiplayerProgressModel final : public IMultiplayerProgressModel {
 public:
  explicit MultiplayerProgressModel(IUserProfile& userProfile) : _userProfile(userProfile) {}

  int AmountOfStartingDuels() const override { return Data().amountOfStartingDuels; }
  int AmountOfCompletedDuels() const override { return Data().amountOfCompletedDuels; }
  const std::vector<std::string>& StartedLevelIds() const override { return Data().startedLevelIds; }
  void AddStartedLevel(const std::string& levelId) override;
  void CompleteLevel() override;
  const MultiplayerLastSessionData& GetLastSessionData() const override { return Data().lastSessionData; }
  void SetLastSessionData(MultiplayerLastSessionData lastSessionData) override;
  void ResetBoosterSelection() override { SetLastSessionData({}); }

 private:
  const MultiplayerProgressData& Data() const { return _userProfile.Get<MultiplayerProgressData>(); }

  IUserProfile& _userProfile;
};

class MultiplayerLevelProgressManager final : public IMultiplayerLevelProgressManager {
 public:
  MultiplayerLevelProgressManager(IMultiplayerProgressModel& progress, IMultiplayerLevelService& levelService,
                                  ICurrencyManager& currencyManager, IUserProfileSettings& userProfileSettings)
      : _progress(progress),
        _levelService(levelService),
        _currencyManager(currencyManager),
        _userProfileSettings(userProfileSettings) {}

  int AmountOfStartingDuels() const override { return _progress.AmountOfStartingDuels(); }
  int AmountOfCompletedDuels() const override { return _progress.AmountOfCompletedDuels(); }
  std::shared_ptr<MultiplayerLevelModel> CreateLevel(bool isTutorial) override;
  void CompleteLevel(const std::string& levelId, int xpValue) override;

 private:
  IMultiplayerProgressModel& _progress;
  IMultiplayerLevelService& _levelService;
  ICurrencyManager& _currencyManager;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
