#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IJourneyRewardProgression.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IUpcomingFeaturesNotificationProgressionHandler.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class UpcomingFeaturesNotificationProgressionHandler final : public IUpcomingFeaturesNotificationProgressionHandler {
 public:
  UpcomingFeaturesNotificationProgressionHandler(const JourneyNotificatorCollection& notificators,
                                                 const GameplaySettings& gameplaySettings,
                                                 const std::vector<IJourneyRewardProgression*>& rewards,
                                                 ILevelService& levelService, IStarLevelService& starLevelService,
                                                 ILevelProgressManager& levelProgressManager,
                                                 IUserProfileSettings& userProfileSettings)
      : _notificators(notificators),
        _gameplaySettings(gameplaySettings),
        _rewards(rewards),
        _levelService(levelService),
        _starLevelService(starLevelService),
        _levelProgressManager(levelProgressManager),
        _userProfileSettings(userProfileSettings) {}

  bool IsFeatureActive() const override;
  std::optional<JourneyProgression> GetSubsequentFeatureData(bool isLevelChanged) const override;

 private:
  using Progressions = std::vector<JourneyProgression>;

  // Whether the configuration announces it.
  bool IsNotificatorOn(const std::string& id) const;
  void AddRewards(Progressions& progressions) const;
  // The first levels with each mechanic, and the first hard one.
  void AddLevelFeatures(Progressions& progressions) const;
  void AddStarLevels(Progressions& progressions) const;
  // The level that the player plays next: before an accepted star level that is still the one before it.
  int PlayerLevel(bool isLevelChanged) const;

  const JourneyNotificatorCollection& _notificators;
  const GameplaySettings& _gameplaySettings;
  const std::vector<IJourneyRewardProgression*> _rewards;
  ILevelService& _levelService;
  IStarLevelService& _starLevelService;
  ILevelProgressManager& _levelProgressManager;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
