#pragma once

#include <set>

#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class StarLevelService final : public IStarLevelService {
 public:
  StarLevelService(const StarLevelSettingCollection& settings, const IUserProfile& userProfile,
                   IJourneyProgressModel& journeyProgressModel, const IUserProfileSettings& userProfileSettings,
                   const LevelLocalizationProvider& levelLocalizationProvider)
      : _settings(settings),
        _userProfile(userProfile),
        _journeyProgressModel(journeyProgressModel),
        _userProfileSettings(userProfileSettings),
        _levelLocalizationProvider(levelLocalizationProvider) {}

  bool IsActive() const override;
  const content::StarLevelSettingItem* GetStarLevelSetting() const override;
  bool IsSupportedLanguage(const std::string& languageCode) const override;
  std::optional<JourneyLevelModel> TryGetActiveStarLevel(int levelNumber,
                                                         const std::string& languageCode) const override;
  std::optional<JourneyLevelModel> TryGetActiveOrCompletedStarLevel(int levelNumber,
                                                                    const std::string& languageCode) const override;
  std::optional<JourneyLevelModel> TryGetActiveOrCompletedStarLevel(int levelNumber) const override {
    return TryGetActiveOrCompletedStarLevel(levelNumber, Language());
  }
  std::optional<JourneyLevelModel> TryGetStarLevel(int levelNumber, bool includeNotActivatedForCurrentLevel,
                                                   bool setActive) const override {
    return StarLevelAt(levelNumber, Language(), {}, includeNotActivatedForCurrentLevel, setActive);
  }
  std::optional<StarLevelModel> TryGetStarLevelProgress(const std::string& levelId) const override {
    return TryGetStarLevelProgress(levelId, Language());
  }
  std::optional<StarLevelModel> TryGetStarLevelProgress(const std::string& levelId,
                                                        const std::string& languageCode) const override;
  std::vector<JourneyLevelModel> AddStarLevels(std::vector<JourneyLevelModel> window, const std::string& languageCode,
                                               bool includeNotActivatedForCurrentLevel) const override;
  void ActivateStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) override {
    _journeyProgressModel.ActivateStarLevel(levelNumber, levelId, languageCode);
  }
  void SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) override {
    _journeyProgressModel.SkipStarLevel(levelNumber, levelId, languageCode);
  }
  bool TryRejectActiveStarLevel(int levelNumber, const std::string& languageCode) override;
  bool IsFreeStarLevelAvailable(const std::string& languageCode) const override;
  int GetTotalCompletedStarLevels(const std::string& languageCode) const override {
    return _journeyProgressModel.GetCompletedStarLevels(languageCode);
  }
  bool IsAlreadyInteractWithStarLevels() const override { return !Met(Language()).empty(); }
  std::string GetStarJourneyLevelId(const std::string& levelId) const override;

 private:
  using Entry = StarLevelJourneyProgress;

  std::string Language() const { return _userProfileSettings.LanguageCode(); }
  const std::vector<Entry>& Met(const std::string& languageCode) const {
    return _userProfile.Get<JourneyData>().GetStarLevelsProgressByLanguage(languageCode).levels;
  }
  // The first one there that was not declined; null where there is none.
  const Entry* AcceptedAt(int levelNumber, const std::string& languageCode) const;
  // Whether star levels are offered there.
  bool IsStarPosition(int levelNumber) const;
  const content::StarJourneyLevelsItem* FindItem(const std::string& levelId, const std::string& languageCode) const;
  // Nothing where the content doesn't know it any more.
  std::optional<JourneyLevelModel> Describe(const std::string& levelId, int levelNumber,
                                            const std::string& languageCode, JourneyLevelState state) const;
  // What is offered next: the first that the player has not met, else the one skipped last. Reserved ones are left out.
  std::optional<JourneyLevelModel> NextOffer(int levelNumber, const std::string& languageCode,
                                             const std::set<std::string>& reserved, JourneyLevelState state) const;
  std::optional<JourneyLevelModel> StarLevelAt(int levelNumber, const std::string& languageCode,
                                               const std::set<std::string>& reserved,
                                               bool includeNotActivatedForCurrentLevel, bool setActive) const;

  const StarLevelSettingCollection& _settings;
  const IUserProfile& _userProfile;
  IJourneyProgressModel& _journeyProgressModel;
  const IUserProfileSettings& _userProfileSettings;
  const LevelLocalizationProvider& _levelLocalizationProvider;
};

}  // namespace game
