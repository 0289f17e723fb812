#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"

namespace game {

bool GameplaySettingModel::IsArrowsAvailable() const {
  static constexpr std::string_view languages[] = {"en", "es", "pt", "fr", "de", "it", "tr", "en-gb"};
  return _gameplaySettings->KeyboardArrowsEnable() == 1 &&
         std::find(std::begin(languages), std::end(languages), _userProfileSettings.LanguageCode()) !=
             std::end(languages);
}

}  // namespace game
