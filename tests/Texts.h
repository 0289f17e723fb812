#pragma once

#include "content/Messages.h"
#include "engine/data/Files.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/GameModules.h"

namespace game {

// All modules, and the texts that players read.
class GameWithTexts : public GameModules {
 protected:
  explicit GameWithTexts(const std::string& language = "en") {
    const std::string texts = std::string(kContentFolder) + "/config/LocalizationCollection.json";
    Configure("LocalizationCollection", engine::Files::Read(texts).value());
    l12.SetLocalizationProvider(*_provider);
    l12.TrySetLocalization(language);
  }

  IL12& l12 = project.Resolve<IL12>();

 private:
  const std::shared_ptr<LocalizationProvider> _provider = project.Create<LocalizationProvider>();
};

}  // namespace game
