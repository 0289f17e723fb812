#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

bool GameplaySettingModel::IsArrowsAvailable() const {
  static constexpr std::string_view languages[] = {"en", "es", "pt", "fr", "de", "it", "tr", "en-gb"};
  return _gameplaySettings->KeyboardArrowsEnable() == 1 && Contains(languages, _userProfileSettings.LanguageCode());
}

}  // namespace game
