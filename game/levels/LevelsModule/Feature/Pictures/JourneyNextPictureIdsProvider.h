#pragma once

#include <set>

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"

namespace game {

// Names the pictures of the journey's next levels.
class JourneyNextPictureIdsProvider {
 public:
  JourneyNextPictureIdsProvider(ILevelProgressManager& levelProgressManager,
                                const LevelLocalizationProvider& levelLocalizationProvider,
                                ILanguageService& languageService)
      : _levelProgressManager(levelProgressManager),
        _levelLocalizationProvider(levelLocalizationProvider),
        _languageService(languageService) {}

  // Of this many levels, from the current one on.
  std::set<std::string> GetNextPictureIds(int levels) const;

 private:
  ILevelProgressManager& _levelProgressManager;
  const LevelLocalizationProvider& _levelLocalizationProvider;
  ILanguageService& _languageService;
};

}  // namespace game
