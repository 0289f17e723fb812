#pragma once

#include "content/Messages.h"
#include "game/levels/LevelsModule/Feature/Validation/LevelIndexValidator.h"
#include "game/levels/LevelsModule/Feature/Validation/LevelTextValidator.h"

namespace game {

struct ConfigValidatorInstaller {
  void InstallBindings(engine::Container& project) const {
    BindIndex<GlobalJourneyLevelsCollection>(project);
    BindIndex<StarJourneyLevelsCollection>(project);
    BindIndex<DailyChallengeLevelsCollection>(project);
    BindTexts<LevelLocalizationENCollection>(project, "en");
    BindTexts<LevelLocalizationESCollection>(project, "es");
    BindTexts<LevelLocalizationPTCollection>(project, "pt");
    BindTexts<LevelLocalizationFRCollection>(project, "fr");
    BindTexts<LevelLocalizationDECollection>(project, "de");
    BindTexts<LevelLocalizationUACollection>(project, "uk");
    BindTexts<LevelLocalizationITCollection>(project, "it");
    BindTexts<LevelLocalizationTRCollection>(project, "tr");
    BindTexts<LevelLocalizationGBCollection>(project, "en-gb");
    BindTexts<MultiplayerLevelENCollection>(project, "en");
  }

 private:
  template <class Collection>
  static void BindIndex(engine::Container& project) {
    project.Bind<IConfigValidator<Collection>>().template To<LevelIndexValidator<Collection>>().AsSingle();
  }
  template <class Collection>
  static void BindTexts(engine::Container& project, const std::string& languageCode) {
    project.Bind<IConfigValidator<Collection>>()
        .ToFactory([languageCode](engine::Container& requester) {
          return requester.Create<LevelTextsValidator<Collection>>(languageCode);
        })
        .AsSingle();
  }
};

}  // namespace game
