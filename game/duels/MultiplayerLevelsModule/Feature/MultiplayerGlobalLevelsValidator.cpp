#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerGlobalLevelsValidator.h"

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

std::vector<std::string> MultiplayerGlobalLevelsValidator::Validate(
    const MultiplayerGlobalLevelsCollection& collection) const {
  std::vector<std::string> messages;
  for (const auto& level : collection) {
    const std::string forLevel = " for Level Id: " + level.Id();
    if (!IsValidCipherType(level.CipherType()))
      messages.push_back("Invalid CipherType: " + level.CipherType() + forLevel);
    if (!IsValidLevelType(level.LevelType())) messages.push_back("Invalid LevelType: " + level.LevelType() + forLevel);
    if (!level.LevelIdEn().empty() && !Find(_texts, level.LevelIdEn(), &content::MultiplayerLevelENItem::Id))
      messages.push_back("Invalid Localization EN Id: " + level.LevelIdEn() + forLevel);
  }
  return messages;
}

}  // namespace game
