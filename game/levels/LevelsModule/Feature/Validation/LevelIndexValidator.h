#pragma once

#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"

namespace game {

// Checks the levels of a group, of the journey, the star or the daily levels.
template <class Collection>
class LevelIndexValidator final : public IConfigValidator<Collection> {
 public:
  explicit LevelIndexValidator(const LevelLocalizationProvider& levelLocalizationProvider)
      : _levelLocalizationProvider(levelLocalizationProvider) {}

  std::vector<std::string> Validate(const Collection& collection) const override;

 private:
  const LevelLocalizationProvider& _levelLocalizationProvider;
};

}  // namespace game
