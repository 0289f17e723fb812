#pragma once

#include "engine/core/Container.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsPreloadService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

// Keeps levels coming: after each completed one, and where the player chooses another language in the lobby.
class LevelCompletionPreloadService final : public engine::IInitializable, public engine::IDisposable {
 public:
  LevelCompletionPreloadService(ILevelsPreloadService& levelsPreloadService, IUserProfileSettings& userProfileSettings,
                                ILevelManager& levelManager, IGlobalStateManager& globalStateManager)
      : _levelsPreloadService(levelsPreloadService),
        _userProfileSettings(userProfileSettings),
        _levelManager(levelManager),
        _globalStateManager(globalStateManager) {}

  void Initialize() override;
  void Dispose() override;

 private:
  void OnLevelCompleted(LevelType levelType);
  void OnLanguageCodeChanged(const std::string& newLanguageCode);

  ILevelsPreloadService& _levelsPreloadService;
  IUserProfileSettings& _userProfileSettings;
  ILevelManager& _levelManager;
  IGlobalStateManager& _globalStateManager;
  CancellationTokenSource _preloads;
  Subscription _levelCompleted;
  Subscription _languageCodeChanged;
};

}  // namespace game
